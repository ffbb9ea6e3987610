import type { Page } from '@playwright/test'
import { expect, openMenu, postWith, press, type Server, screen, scrollTo, test } from './journey'
import { startBeside, startSignedIn } from './startSignedIn'

/** The profile that is open: others may lie below it. */
const profile = (page: Page) => screen(page, 'UserProfile').last()
const postIn = (page: Page, server: Server, text: string, key = 'UserProfile') =>
  screen(page, key)
    .first()
    .getByTestId(`post-${postWith(server, text)._id}`)
const openWriter = (page: Page, server: Server, text: string, name: string) =>
  postIn(page, server, text, 'Home').getByRole('link', { name }).first().click()

test('from a post to its writer, on to somebody else, and back to the same place', async ({
  page,
  server,
}) => {
  const { world } = server
  const old = world.posts.filter(({ by }) => by === 'lucia').sort((a, b) => a.at - b.at)[0]
  old.reactions = [{ by: 'jo', emojiType: 1 }]
  await startSignedIn(page, server)
  await openWriter(page, server, 'Primer ensayo', 'Lucía')
  const deep = postIn(page, server, old.description)
  await expect(profile(page).getByText(/endorsement/)).toBeVisible()
  await scrollTo(page, deep)
  await deep.getByText(/Liked by/).click()
  await screen(page, 'UserLikeList').getByText('@jo').click()

  await press(page, 'Add friend')
  await expect(profile(page).getByRole('button', { name: 'Ignore' })).toBeVisible()
  await press(page, 'Endorse')
  await press(page, 'YES')
  await expect(profile(page).getByRole('button', { name: '1 endorsement' })).toBeVisible()
  await expect
    .poll(() => world.ties.has('maria', 'asks', 'jo') && world.ties.has('maria', 'endorses', 'jo'))
    .toBe(true)

  await profile(page).getByRole('button', { name: 'Go Back', exact: true }).click()
  await screen(page, 'UserLikeList').getByRole('button', { name: 'Go Back', exact: true }).click()
  await expect(deep).toBeInViewport()
})

test('who is blocked finds nothing of the other', async ({ page, server, browser }) => {
  const other = await startBeside(browser, server, 'lucia')
  await expect(postIn(other, server, 'Last night we served', 'Home')).toBeVisible()

  await startSignedIn(page, server)
  await openWriter(page, server, 'Primer ensayo', 'Lucía')
  // The posts have menus of their own.
  const openProfileMenu = () => profile(page).getByRole('button', { name: 'More' }).first().click()
  await openProfileMenu()
  await page.route('**/newBlockUser', route => route.fulfill({ json: { code: 400, msg: 'Not now.' } }))
  await press(page, 'Block')
  await press(page, 'YES')
  await expect(page.getByText('Not now.')).toBeVisible()
  await page.unroute('**/newBlockUser')
  await openProfileMenu()
  await press(page, 'Block')
  await press(page, 'YES')
  await expect(postIn(page, server, 'Last night we served', 'Home')).toBeVisible()
  await expect(postIn(page, server, 'Primer ensayo', 'Home')).toHaveCount(0)

  // Her feed still has the post from before.
  await openWriter(other, server, 'Last night we served', 'Maria Santos')
  await expect(other.getByText('Esta cuenta es privada.').last()).toBeVisible()
  await expect(other.getByText('@maria_santos')).toHaveCount(0)
  await press(other, 'OK')
  await expect(screen(other, 'UserProfile')).toHaveCount(0)

  await openMenu(page, 'Settings')
  await press(page, 'Blocked Accounts')
  await screen(page, 'BlockList').getByText('Lucía').first().click()
  await press(page, 'Unblock')
  await press(page, 'YES')
  await expect.poll(() => server.world.ties.has('maria', 'blocks', 'lucia')).toBe(false)
})

test('a post counts as shared on Facebook once it is there', async ({ page, server }) => {
  await startSignedIn(page, server)
  await openWriter(page, server, 'Primer ensayo', 'Lucía')
  const told = () =>
    server.world.notifications.filter(({ sender, type }) => sender === 'maria' && type === 102)
  const before = told().length
  for (const answer of ['Cancel', 'Share now']) {
    await postIn(page, server, 'Primer ensayo').getByRole('button', { name: 'Share', exact: true }).click()
    const opening = page.waitForEvent('popup')
    await press(page, 'Share on Facebook')
    const facebook = await opening
    await expect(facebook.getByText('Primer ensayo')).toBeVisible()
    expect(told()).toHaveLength(before)
    await facebook.getByRole('button', { name: answer }).click()
  }
  await expect(page.getByText('Post shared successfully')).toBeVisible()
  await expect.poll(() => told().length).toBe(before + 1)
})
