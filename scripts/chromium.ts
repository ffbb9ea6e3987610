import { execFileSync, spawnSync } from 'node:child_process'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

const find = () => {
  for (const name of names) {
    const { status, stdout } = spawnSync('which', [name], { encoding: 'utf8' })
    if (status === 0) return stdout.trim()
  }
}

/** The browser that the journeys run in: the one named by CHROMIUM, the installed one, or Debian's package. */
export const chromium = () => {
  const installed = process.env.CHROMIUM ?? find()
  if (installed) return installed
  if (process.getuid?.() !== 0)
    throw new Error('No Chromium found. Install one, or name it in the variable CHROMIUM.')
  console.log('Installing Chromium …')
  execFileSync('apt-get', ['update', '-qq'], { stdio: 'inherit' })
  execFileSync('apt-get', ['install', '-y', '-qq', 'chromium'], { stdio: ['ignore', 'ignore', 'inherit'] })
  return find() as string
}
