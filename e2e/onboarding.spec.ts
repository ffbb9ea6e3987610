import type { Page } from '@playwright/test'
import { expect, holdBack, placeOf, press, screen, test } from './journey'

const signIn = async (page: Page) => {
  await page.goto('/')
  await page.getByRole('textbox', { name: 'Username or Email address' }).fill('maria@pewfold.example')
  await page.getByRole('textbox', { name: 'Password' }).fill('welcome123')
  await press(page, 'Sign In')
  await expect(screen(page, 'LocationOptions')).toBeVisible()
}

test('a member lets the device tell the position', async ({ page, context, server }) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 40.7, longitude: -74 })
  await page.setViewportSize({ width: 360, height: 640 })
  await signIn(page)
  await expect(page.getByRole('button', { name: 'CONTINUE' })).toBeInViewport({ ratio: 1 })
  await press(page, 'CONTINUE')
  await expect(screen(page, 'LandingPage')).toBeVisible()
  expect(server.world.people[0].loc).toEqual([-74, 40.7])

  // The next start asks no more.
  await page.reload()
  await expect(screen(page, 'LandingPage')).toBeVisible()
})

test('an older browser with a full storage leads a member in as well', async ({ page, context }) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 40.7, longitude: -74 })
  await page.addInitScript(() => {
    Object.defineProperty(Navigator.prototype, 'permissions', { value: undefined })
    Object.assign(Element.prototype, { checkVisibility: undefined })
    Storage.prototype.setItem = () => {
      throw new DOMException('It is full', 'QuotaExceededError')
    }
  })
  await signIn(page)
  await press(page, 'CONTINUE')
  await screen(page, 'LandingPage').getByRole('button', { name: 'News' }).click()
  await expect(page.getByTestId(/^news-/).first()).toBeVisible()
})

test('an address that a member picks outlasts a position that comes late', async ({ page, server }) => {
  // The device answers when the journey says so.
  await page.addInitScript(() => {
    const waiting: (() => void)[] = []
    const coords = { latitude: 1, longitude: 2 }
    navigator.geolocation.getCurrentPosition = found =>
      void waiting.push(() => found({ coords } as GeolocationPosition))
    Object.assign(window, { tellPositions: () => waiting.splice(0).map(tell => tell()).length })
  })
  const tellPosition = () => expect.poll(() => page.evaluate(() => (window as any).tellPositions())).toBe(1)

  await signIn(page)
  await tellPosition()
  const input = page.getByRole('textbox', { name: 'Enter your location' })
  await input.fill('zzzz')
  const nothing = screen(page, 'LocationOptions').getByText('No data found')
  await expect(nothing).toBeVisible()
  await page.getByRole('radio', { name: 'Only while using the App' }).click()
  await expect(nothing).toBeHidden()
  // The keyboard of a small phone leaves this much.
  await page.setViewportSize({ width: 360, height: 380 })
  await input.fill('garden')
  await expect(page.getByText('Garden Lane, San Antonio')).toBeInViewport({ ratio: 1 })
  await expect(input).toBeInViewport({ ratio: 1 })
  const place = await placeOf(input)
  await input.fill('garden galway')
  await expect(page.getByText('Garden Lane, Galway')).toBeInViewport({ ratio: 1 })
  expect(await placeOf(input)).toEqual(place)
  await expect(page.getByRole('button', { name: 'CONTINUE' })).toBeInViewport({ ratio: 1 })
  const answer = await holdBack(page, '**/v1/places/*')
  await page.getByText('Garden Lane, Galway').click()
  await expect(page.getByRole('radio', { name: 'Never' })).toBeChecked()
  await tellPosition()
  await press(page, 'CONTINUE')
  answer()

  await expect(screen(page, 'LandingPage')).toBeVisible()
  const [longitude, latitude] = server.world.people[0].loc
  expect(longitude).toBeCloseTo(-9.05, 1)
  expect(latitude).toBeCloseTo(53.27, 1)
  expect(await page.evaluate(() => localStorage.getItem('locationType'))).toBe('manually')
})

test('a member who forbids the position is told how to go on', async ({ page, context }) => {
  await context.clearPermissions()
  await signIn(page)
  await press(page, 'OK')
  await press(page, 'CONTINUE')
  await expect(page.getByText('Please enable the location to continue')).toBeVisible()
  await press(page, 'OK')
  await page.getByRole('radio', { name: 'Never' }).click()
  await press(page, 'CONTINUE')
  await expect(page.getByText('Manually enter your Location:')).toHaveCount(2)
})

test('a new member sets up the profile with a parish and an Instagram account', async ({ page, server }) => {
  server.world.settings.firstStep = 1
  await page.goto('/')
  const opening = page.waitForEvent('popup')
  await press(page, 'Google')
  await (await opening).getByRole('button', { name: 'Amara Nwosu' }).click()

  await press(page, 'Find your parish')
  const picker = screen(page, 'SelectParish')
  await picker.getByRole('textbox', { name: 'Find your parish' }).fill('clare')
  await expect(picker.getByRole('checkbox')).toHaveCount(1)
  await picker.getByRole('checkbox').click()
  await press(page, 'SAVE')

  await press(page, 'Instagram')
  await page.frameLocator('iframe').getByRole('button', { name: 'harbour_light' }).click()
  await expect(page.getByText('@harbour_light')).toBeVisible()
  await press(page, 'CONTINUE')

  await press(page, 'Skip')
  await expect(screen(page, 'LandingPage')).toBeVisible()
  const member = server.world.people.at(-1)
  expect(member?.parish).toMatchObject([{ name: 'St. Clare by the River', default: 1 }])
  expect(member?.instagramName).toBe('@harbour_light')
})

test('a member who goes back from the business offer stays signed in', async ({ page, server }) => {
  server.world.settings.firstStep = 3
  await page.goto('/')
  const opening = page.waitForEvent('popup')
  await press(page, 'Google')
  await (await opening).getByRole('button', { name: 'Amara Nwosu' }).click()
  await press(page, 'Go Back')
  await expect(screen(page, 'LandingPage')).toBeVisible()
})
