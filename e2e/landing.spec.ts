import { expect, screen, test } from './journey'
import { startSignedIn } from './startSignedIn'

test('a member finds the way around from the landing', async ({ page, server }) => {
  await startSignedIn(page, server)
  await expect(screen(page, 'Home')).toBeVisible()

  const bell = page.getByRole('tab', { name: /^Notifications, \d/ })
  await bell.click()
  await expect(screen(page, 'Notification')).toBeVisible()
  await page.getByRole('tab', { name: 'Home' }).click()
  await expect(screen(page, 'Home')).toBeVisible()

  await page.getByRole('button', { name: 'Menu', exact: true }).click()
  await expect(page.getByText('Parish Finder')).toBeVisible()
  await page.getByRole('button', { name: 'CLOSE' }).click()
  await expect(page.getByText('Parish Finder')).toBeHidden()

  await page.getByRole('button', { name: 'POST', exact: true }).click()
  await expect(screen(page, 'NewsPost')).toBeVisible()
})

test('the side menu can be used with the keyboard', async ({ page, server }) => {
  await startSignedIn(page, server)
  const opener = page.getByRole('button', { name: 'Menu', exact: true })
  await opener.press('Enter')
  await expect(page.getByRole('dialog').locator(':focus')).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(page.getByText('Parish Finder')).toBeHidden()
  await expect(opener).toBeFocused()
})

test("the browser's own Back takes one step at a time", async ({ page, server }) => {
  await startSignedIn(page, server)
  const opener = page.getByRole('button', { name: 'Menu', exact: true })
  await opener.click()
  await expect(page.getByText('Parish Finder')).toBeInViewport()
  await page.goBack()
  await expect(page.getByText('Parish Finder')).toBeHidden()

  await page.getByRole('button', { name: 'Search', exact: true }).click()
  await screen(page, 'Search').getByText('Claire Thompson').click()
  await expect(screen(page, 'UserProfile')).toBeVisible()
  await page.goBack()
  await expect(screen(page, 'UserProfile')).toHaveCount(0)
  await expect(screen(page, 'Search')).toBeVisible()
  await page.goBack()
  await expect(screen(page, 'Search')).toHaveCount(0)
  await expect(screen(page, 'Home')).toBeVisible()
})
