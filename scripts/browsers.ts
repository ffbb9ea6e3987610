import { execFileSync, spawnSync } from 'node:child_process'

const find = (...names: string[]) => {
  for (const name of names) {
    const { status, stdout } = spawnSync('which', [name], { encoding: 'utf8' })
    if (status === 0) return stdout.trim()
  }
}

/** Where the first of these programs lies. If there is none, Debian's package brings it. */
const get = (names: string[], ...packages: string[]) => {
  const installed = find(...names)
  if (installed || process.getuid?.() !== 0 || !find('apt-get')) return installed
  console.log(`Installing ${names[0]} …`)
  execFileSync('apt-get', ['update', '-qq'], { stdio: 'inherit' })
  execFileSync('apt-get', ['install', '-y', '-qq', ...packages], { stdio: ['ignore', 'ignore', 'inherit'] })
  return find(...names)
}

/** The browser that the journeys run in: the one named by CHROMIUM, the installed one, or Debian's package. */
export const chromium = () => {
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']
  const browser = process.env.CHROMIUM ?? get(names, 'chromium')
  if (!browser) throw new Error('No Chromium found. Install one, or name it in the variable CHROMIUM.')
  return browser
}

/** What drives Safari on a Mac, and on Debian the same engine, which takes a screen. Elsewhere there is none. */
export const safariDriver = () => {
  const small = '--no-install-recommends'
  return (
    find('safaridriver') ??
    (get(['xvfb-run'], small, 'xvfb', 'xauth') && get(['WebKitWebDriver'], small, 'webkit2gtk-driver'))
  )
}
