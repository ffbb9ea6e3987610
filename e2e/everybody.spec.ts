import { expect, press, screen, test } from './journey'
import { startSignedIn } from './startSignedIn'

test.describe('a visitor whose device speaks Filipino', () => {
  test.use({ locale: 'fil-PH' })
  test('reads the sign-in in that language, and so does a member after logging out', async ({
    page,
    server,
  }) => {
    await page.goto('/')
    const signIn = screen(page, 'SignIn')
    await expect(signIn.getByPlaceholder('Username o email address')).toBeVisible()
    await expect(page.locator('html')).toHaveAttribute('lang', 'fil')

    await startSignedIn(page, server)
    await expect(page.locator('html')).toHaveAttribute('lang', 'en-US')
    await screen(page, 'LandingPage').getByRole('button', { name: 'Settings', exact: true }).click()
    await press(page, 'Logout')
    await press(page, 'OK')
    await expect(signIn.getByPlaceholder('Username o email address')).toBeVisible()
  })
})

test('by keyboard, a new screen starts at its heading, and Back leads to where one was', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  await screen(page, 'LandingPage').getByRole('button', { name: 'Settings', exact: true }).click()
  await screen(page, 'SettingMenu').getByRole('button', { name: 'Settings', exact: true }).press('Enter')
  const settings = screen(page, 'Settings')
  await expect(settings.getByRole('heading', { name: 'Settings' })).toBeFocused()

  const blocked = settings.getByRole('button', { name: 'Blocked Accounts' })
  await blocked.press('Enter')
  await expect(screen(page, 'BlockList').getByRole('heading').first()).toBeFocused()
  await screen(page, 'BlockList').getByRole('button', { name: 'Go Back' }).press('Enter')
  await expect(blocked).toBeFocused()

  const remove = settings.getByRole('button', { name: 'Delete Account' })
  await remove.press('Enter')
  const dialog = page.getByRole('dialog')
  for (let steps = 0; steps < 4; steps++) {
    await page.keyboard.press('Tab')
    await expect(dialog.locator(':focus')).toHaveCount(1)
  }
  await page.keyboard.press('Escape')
  await expect(remove).toBeFocused()
})

test.describe('in the wide window of a computer', () => {
  test.use({ viewport: { width: 1300, height: 850 } })
  test('the app stands in a column, with all that covers it', async ({ page, server }) => {
    await startSignedIn(page, server)
    const column = { x: 350, width: 600 }
    expect(await screen(page, 'Home').boundingBox()).toMatchObject(column)
    await screen(page, 'LandingPage').getByRole('button', { name: 'Settings', exact: true }).click()
    await press(page, 'Logout')
    expect(await page.getByRole('dialog').last().boundingBox()).toMatchObject(column)
  })
})
