import type { Page } from '@playwright/test'
import { expect, type Server, screen, sharedAddress, test } from './journey'
import { startSignedIn } from './startSignedIn'

const press = (page: Page, key: string, name: string) =>
  screen(page, key).getByRole('button', { name, exact: true }).click()
const openFinder = async (page: Page) => {
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('button', { name: 'Parish Finder' }).click()
}

test('a member finds a parish by name, follows it and leaves it again', async ({ page, server }) => {
  const { ties } = server.world
  const follows = () => ties.has('maria', 'follows', 'st-columba')
  ties.set('maria', 'follows', 'st-columba', false)
  await startSignedIn(page, server)
  await openFinder(page)
  await press(page, 'ParishFinder', 'Search')
  await screen(page, 'ParishFinder').getByRole('textbox', { name: 'Search' }).fill('columba')
  await page.keyboard.press('Enter')

  // What is refused changes nothing, and says why.
  const found = screen(page, 'FindParishFullScreen')
  const follow = found.getByRole('button', { name: 'Follow St. Columba at the Harbour' })
  const refusal = { json: { code: 403, msg: 'The harbour is closed today.' } }
  await page.route('**/joinParish', route => route.fulfill(refusal), { times: 1 })
  await follow.click()
  await expect(page.getByText('The harbour is closed today.')).toBeVisible()
  await follow.click()
  await expect(found.getByRole('button', { name: 'Unfollow St. Columba at the Harbour' })).toBeVisible()
  expect(follows()).toBe(true)

  await press(page, 'FindParishFullScreen', 'Go Back')
  await page.getByRole('tab', { name: 'Your Parishes' }).click()
  await press(page, 'FollowedParishes', 'See All: Parish You Follow')
  const leave = screen(page, 'FollowedParishes').getByRole('button', { name: 'Unfollow St. Columba' })
  await leave.click()
  await expect(leave).toHaveCount(0)
  expect(follows()).toBe(false)
})

test('the app’s own parishes stand while the directory of mass times is down', async ({ page, server }) => {
  await startSignedIn(page, server)
  await page.route('**/outside/masstimes/**', route => route.abort())
  await openFinder(page)
  const finder = screen(page, 'FindParish')
  await expect(finder.getByText('San José at the Old Mill').first()).toBeVisible()
  await expect(finder.getByText('Could not load data! Please try again')).toBeVisible()

  await page.unroute('**/outside/masstimes/**')
  await press(page, 'FindParish', 'Refresh')
  await press(page, 'FindParish', 'Follow St. Anne Church')
  await expect(finder.getByRole('button', { name: 'Unfollow St. Anne Church' })).toBeVisible()
  await page.getByRole('tab', { name: 'Your Parishes' }).click()
  await press(page, 'FollowedParishes', 'See All: Parish You Follow')
  await expect(screen(page, 'FollowedParishes').getByText('St. Anne Church')).toBeVisible()
})

/** Somebody who signs up is asked for his parish. */
const findFirstParish = async (page: Page, { world }: Server) => {
  world.settings.firstStep = 1
  await page.goto('/')
  const opening = page.waitForEvent('popup')
  await page.getByRole('button', { name: 'Google' }).click()
  await (await opening).getByRole('button', { name: 'Amara Nwosu' }).click()
  await page.getByRole('button', { name: 'Find your parish' }).click()
}

test('who follows a parish where he is asked for his own has chosen it', async ({ page, server }) => {
  await findFirstParish(page, server)
  const picker = screen(page, 'SelectParish')
  await press(page, 'SelectParish', 'SAVE')
  await expect(page.getByText('Please select a parish')).toBeVisible()
  await page.getByRole('button', { name: 'OK' }).click()
  await picker.getByRole('button', { name: 'Follow Holy Family' }).click()
  await expect(picker.getByRole('checkbox', { name: /^Holy Family/ })).toBeChecked()
  await press(page, 'SelectParish', 'SAVE')
  await expect(screen(page, 'RegistrationParish').getByRole('button', { name: /^Holy Family/ })).toBeVisible()
})

test('picks made in the whole list join those made before', async ({ page, server }) => {
  await findFirstParish(page, server)
  await screen(page, 'SelectParish')
    .getByRole('checkbox', { name: /^St. Clare/ })
    .click()
  await press(page, 'SelectParish', 'See All: Mass times')
  await screen(page, 'MassParish')
    .getByRole('checkbox', { name: /^St. Anne/ })
    .first()
    .click()
  await press(page, 'MassParish', 'SAVE')
  await expect(
    screen(page, 'RegistrationParish').getByRole('button', {
      name: /^St. Clare by the River,St. Anne Church/,
    }),
  ).toBeVisible()
})

test('a shared parish is read without an account; what needs one leads to the sign-in, and back', async ({
  context,
  page,
  server,
}) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 29.42, longitude: -98.49 })
  await page.goto(await sharedAddress(server, 'Parish', 'st-brigid'))
  const parish = screen(page, 'Newsfeed')
  await expect(parish.getByRole('heading', { name: 'St. Brigid' })).toBeVisible()
  await page.getByRole('tab', { name: 'Connect' }).click()
  await screen(page, 'Connect').getByText('People').click()
  await expect(screen(page, 'People').getByText('Maria Santos')).toBeVisible()
  await press(page, 'People', 'Go Back')
  await page.getByRole('tab', { name: 'News' }).click()
  await press(page, 'Newsfeed', 'Follow')
  await press(page, 'SignIn', 'Go Back')
  await expect(parish.getByRole('heading', { name: 'St. Brigid' })).toBeInViewport()
  await press(page, 'Newsfeed', 'Follow')

  const signIn = screen(page, 'SignIn').last()
  await signIn.getByRole('textbox', { name: 'Username or Email address' }).fill('ben@pewfold.example')
  await signIn.getByRole('textbox', { name: 'Password' }).fill('welcome123')
  await signIn.getByRole('button', { name: 'Sign In', exact: true }).click()
  await press(page, 'LocationOptions', 'CONTINUE')
  await expect(screen(page, 'ParishHome').getByRole('heading', { name: 'St. Brigid' })).toBeVisible()
  // A reload of the home page would lead there again.
  await page.goBack()
  await expect(screen(page, 'Home').getByText('Search')).toBeInViewport()
  await expect(page).toHaveURL('/')
})
