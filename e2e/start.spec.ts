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

/** The page asks its host whether there is a newer release. */
const asksHost = (page: Page, { address }: { address: string }) =>
  page.waitForResponse(reply => reply.request().resourceType() === 'fetch' && reply.url() === `${address}/`)

test('a page whose files a newer release has replaced starts anew, once, and under nobody who types', async ({
  page,
  server,
}) => {
  await page.route('**/screens-*.js', route => route.fulfill({ status: 404 }))
  await release(page)
  await page.goto('/')
  const email = page.getByRole('textbox', { name: 'Username or Email address' })
  await email.fill('maria')
  await asksHost(page, server)
  await page.waitForTimeout(300)
  await expect(email).toHaveValue('maria')

  const loaded = page.waitForEvent('load')
  await page.getByRole('button', { name: 'Sign Up' }).click()
  await loaded
  await page.getByRole('button', { name: 'Sign Up' }).click()
  await expect(page.getByText('This page could not be shown')).toBeVisible()
})

test('who signs in on a page that is older than the release gets on', async ({ page, server, context }) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 29.42, longitude: -98.49 })
  server.world.people.find(({ _id }) => _id === 'maria')!.appLanguage = 2
  await page.goto('/')
  for (const file of ['es', 'chatDatabase'])
    await page.route(`**/${file}-*.js`, route => route.fulfill({ status: 404 }), { times: 1 })
  await release(page)
  await page.getByRole('textbox', { name: 'Username or Email address' }).fill('maria@pewfold.example')
  await page.getByRole('textbox', { name: 'Password' }).fill('welcome123')
  const loaded = page.waitForEvent('load')
  await page.keyboard.press('Enter')
  await loaded
  await page.getByRole('button', { name: 'CONTINUAR' }).click()
  await screen(page, 'Home').getByRole('button', { name: /^Chat/ }).click()
  await expect(page.getByText('Ruth').first()).toBeVisible()
})

test('a version that is too old makes way for the one that the host has by now', async ({ page, server }) => {
  server.world.settings.versionCode = '9.0.0'
  server.world.settings.isForceUpdate = true
  const firstPost = page.getByTestId(/^post-/).first()
  // There is none yet: nobody is kept out.
  const asked = asksHost(page, server)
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
