// The system's Chromium, Chrome or Edge, for the browser journeys and the benchmark.
import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

// The shell comes first: without a browser's own windows to draw, it opens a page in half the time.
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
]
const USUAL_PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  ...['Google/Chrome/Application/chrome.exe', 'Microsoft/Edge/Application/msedge.exe'].flatMap(browser =>
    ['ProgramFiles', 'ProgramFiles(x86)', 'LOCALAPPDATA'].map(folder =>
      join(process.env[folder] ?? '', browser),
    ),
  ),
]

export function findBrowser() {
  const folders = (process.env.PATH ?? '').split(delimiter)
  const onPath = NAMES.flatMap(name => folders.map(folder => join(folder, name)))
  return [process.env.CHROMIUM ?? '', ...onPath, ...USUAL_PLACES].find(existsSync)
}

/** On Debian as root, installs what is missing. Elsewhere says what to install, and ends. */
export function ensureBrowser() {
  if (process.getuid?.() === 0 && existsSync('/etc/debian_version')) {
    const hasChinese = Boolean(spawnSync('fc-list', [':lang=zh']).stdout?.length)
    const missing = [!findBrowser() && NAMES[0], !hasChinese && 'fonts-noto-cjk'].filter(Boolean).join(' ')
    if (missing) {
      console.log(`Installing ${missing} …`)
      // Ubuntu has no such browser package: the words below say what helps.
      spawnSync(`apt-get update -qq && apt-get install -y -qq --no-install-recommends ${missing}`, {
        shell: true,
        stdio: ['ignore', 'ignore', 'inherit'],
        env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      })
    }
  }
  if (findBrowser()) return
  console.error('No browser found. Install Chromium or Google Chrome and a font with Chinese')
  console.error('(Debian: apt-get install chromium fonts-noto-cjk), or set CHROMIUM to the browser’s path.')
  process.exit(1)
}
