import { defineConfig } from '@playwright/test'

export default defineConfig({
  testDir: '.',
  // The others here start the app as a phone does, in Jest.
  testMatch: '*.spec.ts',
  // The gallery needs a build of its own, and Safari its driver.
  testIgnore: [process.env.WEB_BUILD ? '' : 'gallery.spec.ts', process.env.SAFARI ? '' : 'safari.spec.ts'],
  // Each run empties it. The gallery's pictures stand beside it.
  outputDir: '../test-results/journeys',
  // A busy machine takes its time.
  timeout: 240_000,
  // What fails twice fails. What fails once is told as flaky, and deserves a look: mostly something moves by itself.
  retries: 1,
  expect: { timeout: 40_000 },
  fullyParallel: true,
  workers: '50%',
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
    },
  },
})
