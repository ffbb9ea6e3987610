import { notify } from '../server/notify'
import { expect, press, screen, test } from './journey'
import { startSignedIn } from './startSignedIn'

test('the account of a parish posts on its page, takes the post back, and logs out', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server, 'office@st-brigid.example')
  const home = screen(page, 'ParishHome')
  await expect(home.getByRole('heading', { name: 'St. Brigid' })).toBeVisible()
  await expect(home.getByRole('button', { name: 'Go Back' })).toBeHidden()

  await press(page, 'POST')
  const composer = screen(page, 'NewsPostParish')
  await composer.getByRole('textbox').first().fill('The office is closed on Monday')
  await press(page, 'Send')
  const post = home.locator('[data-testid^=post-]', { hasText: 'The office is closed' })
  await expect(post).toBeVisible()
  await post.getByRole('button', { name: 'More' }).click()
  await expect(page.getByText('Edit', { exact: true })).toBeVisible()
  await page.getByText('Delete', { exact: true }).click()
  await press(page, 'YES')
  await expect(post).toBeHidden()

  await page.getByLabel('Settings').last().click()
  await page.getByText('Logout', { exact: true }).click()
  await press(page, 'OK')
  await expect(screen(page, 'SignIn')).toBeVisible()
})

test('the account of a parish lets in who asks to join its group', async ({ page, server }) => {
  const { world } = server
  const [office, group] = ['st-brigid-office', 'first-aid']
  const ruth = world.people.find(({ _id }) => _id === 'ruth')!
  world.ties.set(office, 'coAdmin', group)
  world.ties.set(ruth._id, 'waits', group)
  notify(world, office, ruth, [111, group, 'asksToJoin'])
  await startSignedIn(page, server, 'office@st-brigid.example')
  await page.getByLabel('Settings').last().click()
  await page.getByRole('button', { name: 'Requests', exact: true }).click()
  const requests = screen(page, 'FriendRequests')
  await requests.getByRole('button', { name: /^accept Ruth .*First Aid/ }).click()
  await expect(requests.getByText('You have no requests.')).toBeVisible()
  await expect.poll(() => world.ties.has(ruth._id, 'follows', group)).toBe(true)

  // A new password elsewhere ends the session here.
  world.sessions.clear()
  await page.reload()
  await expect(screen(page, 'SignIn')).toBeVisible()
})
