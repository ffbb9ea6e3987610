import type { Page } from '@playwright/test'
import { expect, openMenu, placeAtRest, placeOf, press, screen, test } from './journey'
import { startSignedIn } from './startSignedIn'

const openMap = async (page: Page) => {
  await openMenu(page, 'Map View')
  return screen(page, 'MapViewScreen')
}
/** Moves the map by hand, and holds it there. */
const drag = async (page: Page, dx: number, dy: number) => {
  await page.mouse.move(200, 420)
  await page.mouse.down()
  await page.mouse.move(200 + dx / 2, 420 + dy / 2)
  await page.mouse.move(200 + dx, 420 + dy)
}

test('a parish around the corner tells its phone and times, and leads to its page', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  const map = await openMap(page)
  await map.getByRole('button', { name: 'San José at the Old Mill' }).click()
  await expect(map.getByText(/Church Street, San Antonio, Texas/).first()).toBeInViewport()
  await expect(map.getByText('+1 210 555 0100')).toBeHidden()

  await map.getByText('San José at the Old Mill').last().hover()
  await page.mouse.down()
  await page.mouse.move(200, 200, { steps: 60 })
  await page.mouse.up()
  await expect(map.getByText('+1 210 555 0100')).toBeInViewport()
  await map.getByRole('tab', { name: 'Confession Time' }).click()
  await expect(map.getByText('07:30 AM')).toBeInViewport()

  await press(page, 'View Details')
  await expect(
    screen(page, 'ParishHome').getByRole('heading', { name: 'San José at the Old Mill' }),
  ).toBeVisible()
})

test('the map follows the hand, finds another city and comes home', async ({ page, server }) => {
  await startSignedIn(page, server)
  const map = await openMap(page)
  const pin = map.getByRole('button', { name: 'Fischer Coffee' })
  const [x, y] = await placeAtRest(pin)
  await drag(page, 120, -60)
  await expect.poll(() => placeOf(pin)).toEqual([x + 120, y - 60])
  await page.mouse.up()
  // Letting go of the map presses nothing on it.
  await expect(map.getByRole('button', { name: 'View Details' })).toHaveCount(0)

  // Nobody knows the house: the street is found without it.
  await map.getByLabel('Search', { exact: true }).fill('99999 Saddle Street, San Antonio')
  await map.getByRole('button', { name: /^Saddle Street, San Antonio/ }).click()
  await expect(map.getByRole('button', { name: /^Saddle Street, San Antonio/ })).toBeInViewport()

  await map.getByLabel('Search', { exact: true }).fill('Galway')
  await map
    .getByRole('button', { name: /^Galway/ })
    .first()
    .click()
  await expect(pin).toHaveCount(0)
  await press(page, 'Back to my location')
  await pin.click()
  await press(page, 'View Details')
  await expect(page.getByRole('button', { name: /\d+ Followers/ })).toBeVisible()
})

test('a form gets the address under the pin, and opens the map there again', async ({ page, server }) => {
  await startSignedIn(page, server)
  await openMenu(page, 'Groups')
  await screen(page, 'DiscoverGroups').getByRole('tab', { name: 'Create' }).click()
  const location = screen(page, 'CreateEditGroup').getByRole('button', { name: /Location|San Antonio/ })
  await location.click()
  const picker = screen(page, 'AddAddress')
  const field = picker.getByLabel('Search', { exact: true })
  await expect(field).toHaveValue(/San Antonio/)
  const before = await field.inputValue()

  await placeAtRest(field)
  await drag(page, -150, 180)
  await expect(field).toHaveValue('')
  await page.mouse.up()
  await expect(field).toHaveValue(/San Antonio/)
  const chosen = await field.inputValue()
  expect(chosen).not.toBe(before)
  await picker.getByRole('button', { name: 'Select Address' }).click()

  await expect(location).toContainText(chosen)
  await location.click()
  await expect(field).toHaveValue(chosen)
})

test('by keyboard alone, a pin far away comes into sight, and opens and closes its card', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  const map = await openMap(page)
  const pin = map.getByRole('button', { name: 'St. Clare by the River' })
  await expect(pin).not.toBeInViewport()
  await map.getByRole('application').focus()
  await expect(async () => {
    await page.keyboard.press('Tab')
    await expect(pin).toBeFocused({ timeout: 50 })
  }).toPass({ intervals: [0] })
  await pin.click({ trial: true })

  await page.keyboard.press('Enter')
  await expect(page.locator('[aria-live]')).toContainText('St. Clare by the River')
  await expect(pin).toBeFocused()
  await page.keyboard.press('Tab')
  await page.keyboard.press('Tab')
  const details = map.getByRole('button', { name: 'View Details' })
  await expect(details).toBeFocused()
  // Nothing lies over the pin.
  await pin.click({ trial: true })
  await page.keyboard.press('Escape')
  await expect(details).toHaveCount(0)
  await expect(pin).toBeFocused()
})
