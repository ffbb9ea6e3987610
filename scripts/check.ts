import { chromium } from './chromium'
import { run } from './run'

/** All checks, or only those named: types, lint, units, journeys. */
const wanted = process.argv.slice(2)

const checks: Record<string, () => void> = {
  types: () => run('Types', 'npx', ['tsc']),
  lint: () => run('Format and lint', 'npx', ['biome', 'check', '--error-on-warnings', '.']),
  units: () => run('Unit tests', 'npx', ['jest']),
  journeys: () => {
    const CHROMIUM = chromium()
    run('Web build', 'npm', ['run', '--silent', 'build:web'])
    run('Journeys in a browser', 'npx', ['playwright', 'test', '--config', 'e2e/playwright.config.ts'], {
      env: { CHROMIUM },
    })
  },
}

for (const [name, check] of Object.entries(checks)) if (!wanted.length || wanted.includes(name)) check()
