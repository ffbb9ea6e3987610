import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import { chromium, safariDriver } from './browsers'
import { run } from './run'

/** All checks, or only those named: types, lint, units, journeys, safari, gallery. */
const wanted = process.argv.slice(2)

/** What a browser reads until the sign-in form or the feed stands. */
const tellStartSize = (folder: string) => {
  const page = readFileSync(`${folder}/index.html`, 'utf8')
  const scripts = [...page.matchAll(/<script src="(.*?)"/g)].map(([, path]) => readFileSync(folder + path))
  const bytes = [page, ...scripts].reduce((sum, file) => sum + gzipSync(file).length, 0)
  console.log(`  The sign-in form and the feed need ${Math.round(bytes / 1000)} kB, compressed`)
}

let isBuilt = false
const buildWeb = () => {
  if (!isBuilt) run('Web build', 'npm', ['run', '--silent', 'build:web'])
  isBuilt = true
}

const checks: Record<string, () => void> = {
  types: () => run('Types', 'npx', ['tsc']),
  lint: () => run('Format and lint', 'npx', ['biome', 'check', '--error-on-warnings', '.']),
  units: () => run('Unit tests', 'npx', ['jest']),
  journeys: () => {
    const CHROMIUM = chromium()
    buildWeb()
    tellStartSize('dist/web')
    run('Journeys in a browser', 'npx', ['playwright', 'test', '--config', 'e2e/playwright.config.ts'], {
      env: { CHROMIUM },
    })
  },
  /** The main roads once more: every other check with a browser runs in Chromium. */
  safari: () => {
    const SAFARI = safariDriver()
    if (!SAFARI)
      return console.log('\n— Safari: left out, without safaridriver or WebKitWebDriver and xvfb-run')
    buildWeb()
    const journey = ['npx', 'playwright', 'test', '--config', 'e2e/playwright.config.ts', 'safari.spec.ts']
    const [command, ...args] = process.platform === 'darwin' ? journey : ['xvfb-run', '-a', ...journey]
    run('Main roads in Safari', command, args, { env: { SAFARI } })
  },
  /** Every screen once, in a build of its own: what users get holds no gallery. */
  gallery: () => {
    const CHROMIUM = chromium()
    const { WEB_BUILD = 'dist/gallery' } = process.env
    run('Gallery build', 'npx', ['expo', 'export', '--platform', 'web', '--output-dir', WEB_BUILD], {
      env: { EXPO_PUBLIC_GALLERY: '1' },
    })
    run(
      'Every screen',
      'npx',
      ['playwright', 'test', '--config', 'e2e/playwright.config.ts', 'gallery.spec.ts'],
      {
        env: { CHROMIUM, WEB_BUILD },
      },
    )
  },
}

for (const [name, check] of Object.entries(checks)) if (!wanted.length || wanted.includes(name)) check()
