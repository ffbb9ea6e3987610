import { readdirSync, readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { expect, screen, test } from './journey'
import { startSignedIn } from './startSignedIn'

/** The host has a newer release than the one that the page runs. */
const release = (page: Page) =>
  page.route('/', route =>
    route.request().resourceType() === 'fetch'
      ? route.fulfill({ body: '<script src="/_expo/newer.js"></script>' })
      : route.fallback(),
  )

test('browsers of some years ago can read every script', () => {
  const folder = `${process.env.WEB_BUILD ?? 'dist/web'}/_expo/`
  const scripts = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(name =>
    /\.js$/.test(name),
  )
  expect(scripts.length).toBeGreaterThan(1)
  // A lookbehind anywhere in a file makes them refuse all of it.
  expect(scripts.filter(name => /\(\?<[=!]/.test(readFileSync(folder + name, 'utf8')))).toEqual([])
})

test('the opening picture needs no script', async ({ page }) => {
  await page.route('**/*.js', route => route.abort())
  await page.goto('/')
  await expect(page.locator('#logo')).toBeInViewport({ ratio: 1 })
})

test('the feed comes with the file that the page names', async ({ page, server }) => {
  const scripts: string[] = []
  page.on('request', request => request.url().endsWith('.js') && scripts.push(request.url()))
  const untilFeed = page.waitForRequest('**/feedsList').then(() => [...scripts])
  await startSignedIn(page, server)
  expect(await untilFeed).toHaveLength(1)
  expect(await page.content()).toContain(new URL(scripts[0]).pathname)
})

test('a file that got lost is asked for again', async ({ page }) => {
  await page.route('**/screens-*.js', route => route.abort())
  await page.goto('/')
  await page.getByRole('button', { name: 'Sign Up' }).click()
  await expect(page.getByText('This page could not be shown')).toBeVisible()
  await page.unrouteAll()
  await page.getByRole('button', { name: 'Try Again' }).click()
  await expect(screen(page, 'Signup').getByRole('textbox').first()).toBeVisible()
})

test('a file that a newer release has replaced leads to that release', async ({ page }) => {
  await page.route('**/screens-*.js', route => route.fulfill({ status: 404 }))
  await page.goto('/')
  await page.getByRole('button', { name: 'Sign Up' }).click()
  await release(page)
  const loaded = page.waitForEvent('load')
  await page.getByRole('button', { name: 'Try Again' }).click()
  await loaded
})

test('a version that is too old makes way for the one that the host has by now', async ({ page, server }) => {
  server.world.settings.versionCode = '9.0.0'
  server.world.settings.isForceUpdate = true
  const firstPost = page.getByTestId(/^post-/).first()
  // There is none yet: nobody is kept out.
  const asked = page.waitForResponse(
    reply => reply.request().resourceType() === 'fetch' && reply.url() === `${server.address}/`,
  )
  await startSignedIn(page, server)
  await asked
  await firstPost.click({ trial: true })

  await release(page)
  await page.reload()
  await expect(page.getByText('you need to update the app')).toBeVisible()
  await expect(screen(page, 'Home')).toBeHidden()
  await expect(page.getByRole('button', { name: 'POST', exact: true })).toBeHidden()

  await page.unrouteAll()
  await page.getByRole('button', { name: 'UPDATE' }).click()
  await firstPost.click({ trial: true })
})
