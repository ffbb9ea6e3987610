import { expect, holdBack, press, screen, test } from './journey'
import { startBeside, startSignedIn } from './startSignedIn'

test('finds people and pages while typing, and every place agrees on them', async ({ page, server }) => {
  const { ties } = server.world
  await startSignedIn(page, server)
  await press(page, 'Search')
  const search = screen(page, 'Search')
  await expect(search.getByRole('heading', { name: 'Parishes' })).toBeAttached()

  // The answer to the first word comes after that to the second one.
  const answerFirst = await holdBack(page, '**/globalSearch', ({ search }) => search === 'dan')
  const field = search.getByRole('textbox', { name: 'Search' })
  const asked = page.waitForRequest(request => !!request.postData()?.includes('"dan"'))
  await field.fill('dan')
  await asked
  await field.fill('liza')
  await expect(search.getByText('Liza Mercado')).toBeVisible()
  // For who does not see it.
  await expect(page.getByText('Results: 1')).toBeAttached()
  const late = page.waitForResponse(response => !!response.request().postData()?.includes('"dan"'))
  answerFirst()
  await (await late).finished()

  await press(page, 'Add friend Liza Mercado')
  await expect(search.getByRole('button', { name: 'Pending Liza Mercado' })).toBeVisible()
  await expect(search.getByText('Daniel Reyes')).toHaveCount(0)
  await expect.poll(() => ties.has('maria', 'asks', 'liza')).toBe(true)
  await search.getByText('Liza Mercado').click()
  await press(page, 'Ignore')
  await press(page, 'YES')
  await screen(page, 'UserProfile').getByRole('button', { name: 'Go Back' }).click()
  await expect(search.getByRole('button', { name: 'Add friend Liza Mercado' })).toBeVisible()

  await search.getByText('Liza Mercado').click()
  await screen(page, 'UserProfile').getByRole('button', { name: 'More' }).first().click()
  await press(page, 'Block')
  await press(page, 'YES')
  await expect(search).toBeVisible()
  await expect(search.getByText('Liza Mercado')).toHaveCount(0)

  // What is followed among the results is followed among the suggestions.
  await field.fill('brigid choir')
  await search.getByRole('button', { name: 'Join Group St. Brigid Choir' }).click()
  await expect(search.getByRole('button', { name: 'Pending St. Brigid Choir' })).toBeVisible()
  await field.fill('corner bakery')
  await expect(search.getByText('Corner Bakery by Grace')).toBeVisible()
  await field.fill('')
  await expect(search.getByRole('heading', { name: 'People' })).toBeVisible()
  await expect(search.getByRole('button', { name: 'Pending St. Brigid Choir' })).toBeVisible()
})

test('parts from a friend, asks again, and is accepted', async ({ page, server, browser }) => {
  const { ties } = server.world
  await startSignedIn(page, server)
  await screen(page, 'LandingPage').getByRole('button', { name: 'Settings', exact: true }).click()
  await screen(page, 'SettingMenu')
    .getByRole('button', { name: /friends$/ })
    .click()
  await press(page, 'More Hannah Kowalski')
  await press(page, 'Unfriend')
  await press(page, 'YES')
  await press(page, 'Add friend Hannah Kowalski')
  await expect(page.getByRole('button', { name: 'Pending Hannah Kowalski' })).toBeVisible()
  expect(ties.has('maria', 'friend', 'hannah')).toBe(false)

  const other = await startBeside(browser, server, 'hannah')
  await press(other, 'Search')
  await screen(other, 'Search').getByRole('textbox', { name: 'Search' }).fill('maria santos')
  await press(other, 'accept Maria Santos')
  await expect(other.getByRole('button', { name: 'Chat Maria Santos' })).toBeVisible()
  await expect.poll(() => ties.has('hannah', 'friend', 'maria')).toBe(true)
})
