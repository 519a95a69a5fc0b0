// `npm test`: every check, and one line that sums them up. A check without tests of its own counts as one.
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync, rmSync } from 'node:fs'
import { ensureBrowser } from './browser'

const REPORT = '.build/report.json'
const total = { passed: 0, failed: 0 }

type Report = {
  numPassedTests: number
  numFailedTests: number
  stats?: { expected: number; unexpected: number; flaky: number }
}

function check(name: string, command: string) {
  console.log(`\n— ${name}`)
  rmSync(REPORT, { force: true })
  const env = { ...process.env, PLAYWRIGHT_JSON_OUTPUT_FILE: REPORT }
  const good = spawnSync(command, { shell: true, stdio: 'inherit', env }).status === 0
  const report: Report | undefined = existsSync(REPORT) ? JSON.parse(readFileSync(REPORT, 'utf8')) : undefined
  total.passed += report?.stats?.expected ?? report?.numPassedTests ?? Number(good)
  const flaky = report?.stats?.flaky ?? 0
  total.passed += flaky
  if (flaky) console.log(`${flaky} of these passed only on another try.`)
  // A run can fail before any of its tests does.
  if (!good) total.failed += Math.max(1, report?.stats?.unexpected ?? report?.numFailedTests ?? 0)
}

ensureBrowser()
check('types', 'vue-tsc')
check('lint', 'eslint . && prettier --check --log-level warn .')
check('unit tests', `vitest run --reporter=dot --reporter=json --outputFile=${REPORT}`)
// Some journeys meet a real timer, and a busy machine can lose that race.
check('browser journeys', 'playwright test --retries=2 --reporter=list,json')

console.log(`\n${total.passed} passed, ${total.failed} failed`)
process.exit(total.failed ? 1 : 0)
