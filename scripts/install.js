// Runs before the other commands: installs the packages unless they are already those of the lock file.
import { execSync } from 'node:child_process'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'

const stamp = 'node_modules/.installed-from'
const lock = readFileSync('package-lock.json', 'utf8')

if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== lock) {
  console.log('Installing packages …')
  execSync('npm ci --include=dev --loglevel=error', { stdio: 'inherit' })
  writeFileSync(stamp, lock)
}
