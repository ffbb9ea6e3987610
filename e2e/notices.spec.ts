import type { Page } from '@playwright/test'
import { notify } from '../server/notify'
import { expect, openMenu, postWith, press, type Server, screen, test } from './journey'
import { startBeside, startSignedIn } from './startSignedIn'

const bell = (page: Page) => page.getByRole('tab', { name: /^Notifications/ })
const openNotices = async (page: Page) => {
  await bell(page).click()
  return screen(page, 'Notification')
}
const person = ({ world }: Server, id: string) => world.people.find(({ _id }) => _id === id)!

test('a new notice counts on the bell, leads to its post and stays read on the next phone', async ({
  page,
  server,
  browser,
}) => {
  const post = postWith(server, 'Last night we served')
  await startSignedIn(page, server)
  const notices = await openNotices(page)
  await expect(bell(page)).toHaveAccessibleName(/\d/)
  const before = Number(/\d+/.exec((await bell(page).getAttribute('aria-label')) ?? '')?.[0])

  notify(server.world, 'maria', person(server, 'noah'), [102, post._id, 'sharedPost'])
  await expect(bell(page)).toHaveAccessibleName(`Notifications, ${before + 1}`)
  const row = notices.getByRole('button', { name: /^Noah .* shared your post/ }).first()
  await expect(row.getByLabel('Unread')).toBeVisible()
  await row.click()
  await expect(screen(page, 'FeedDetail').getByText(/143 bowls/)).toBeVisible()
  await screen(page, 'FeedDetail').getByRole('button', { name: 'Go Back' }).click()
  await expect(row.getByLabel('Unread')).toHaveCount(0)
  await expect(bell(page)).toHaveAccessibleName(`Notifications, ${before}`)

  const next = await startBeside(browser, server, 'maria')
  const same = (await openNotices(next)).getByRole('button', { name: /^Noah .* shared your post/ }).first()
  await expect(same).toBeVisible()
  await expect(same.getByLabel('Unread')).toHaveCount(0)
})

test('what is asked of a member is answered in place, and no other screen asks again', async ({
  page,
  server,
}) => {
  const { ties } = server.world
  await startSignedIn(page, server)
  const notices = await openNotices(page)
  await notices.getByRole('button', { name: 'accept Chidi Eze friend request' }).first().click()
  await expect(page.getByText('Friend request has been successfully accepted')).toBeVisible()
  await expect(notices.getByText('Chidi Eze')).toHaveCount(0)
  await expect.poll(() => ties.has('maria', 'friend', 'chidi')).toBe(true)

  // The server takes an answer, and nobody hears of that: the question is gone all the same.
  await page.route('**/friendRequest', async route => {
    await route.fetch()
    await route.abort()
  })
  const decline = notices.getByRole('button', { name: 'decline Fr. Joseph Kurian friend request' }).first()
  const { x, y } = (await decline.boundingBox())!
  await decline.click()
  await expect(notices.getByText('Fr. Joseph Kurian')).toHaveCount(0)
  // The second tap of somebody in a hurry answers nobody else.
  await page.mouse.move(x + 30, y + 20)
  await page.mouse.down({ clickCount: 2 })
  await page.mouse.up({ clickCount: 2 })

  // Among the notices, an invitation to help stands with its buttons, too.
  const call = /^decline .*: Holy Family$/
  await notices.getByRole('button', { name: call }).click()
  await expect(page.getByText(/want to decline the invitation to be co-admin/)).toBeVisible()
  await press(page, 'CANCEL')
  await expect.poll(() => ties.has('maria', 'calledToRun', 'holy-family')).toBe(true)
  await notices.getByRole('button', { name: call }).click()
  await press(page, 'YES')
  await expect(notices.getByRole('button', { name: call })).toHaveCount(0)
  await expect(notices.getByRole('button', { name: /^decline Maria Angelica/ }).first()).toBeVisible()
  expect(ties.has('maria', 'coAdmin', 'holy-family')).toBe(false)

  // The page itself takes the answer as well.
  await notices.getByRole('button', { name: /invites you to the group: St. Brigid Council/ }).click()
  await press(page, 'accept St. Brigid Council')
  const group = screen(page, 'GroupSection')
  await expect(group.getByRole('button', { name: 'Unfollow' })).toBeVisible()
  await expect(group.getByText('You are invited to follow this page.')).toHaveCount(0)
  await group.getByRole('button', { name: 'Go Back' }).click()
  await expect(notices.getByText(/invites you to the group/)).toHaveCount(0)
  await expect(notices.getByText('Recent Notification')).toBeVisible()
})

test('who runs a group lets in whoever asked, and clearing the list answers nobody', async ({
  page,
  server,
  browser,
}) => {
  const { ties } = server.world
  const guest = await startBeside(browser, server, 'ruth')
  await openMenu(guest, 'Groups')
  await screen(guest, 'DiscoverGroups').getByRole('button', { name: 'See All: Near' }).click()
  const name = 'First Aid for Parish Halls'
  await screen(guest, 'GroupList').getByText(name).click()
  const group = screen(guest, 'GroupSection')
  await group.getByRole('button', { name: 'Send Follow Request' }).click()
  await expect(group.getByText('REQUEST SENT')).toBeVisible()

  await startSignedIn(page, server)
  const notices = await openNotices(page)
  const request = notices.getByRole('button', { name: new RegExp(`^accept Ruth .*${name}`) })
  // Who looks at the group first has read of it, and finds the question where it was.
  await notices.getByRole('button', { name: new RegExp(`^Ruth .*${name}`) }).click()
  await screen(page, 'GroupSection').getByRole('button', { name: 'Go Back' }).click()
  const asked = server.world.notifications.find(
    ({ to, type, sender }) => `${to} ${type} ${sender}` === 'maria 111 ruth',
  )
  await expect.poll(() => asked?.readStatus).toBe(1)
  await notices.getByText('Clear all').click()
  await expect(notices.getByText('Claire Thompson mentioned you in a comment.')).toHaveCount(0)
  // The newest question stands first.
  await request.scrollIntoViewIfNeeded()
  await request.click()
  await expect(request).toHaveCount(0)
  // Who waited reads the answer where he is, and in the list that he came from.
  await expect(group.getByRole('button', { name: 'Unfollow' })).toBeVisible()
  await group.getByRole('button', { name: 'Go Back' }).click()
  await expect(screen(guest, 'GroupList').getByRole('button', { name: `Leave ${name}` })).toBeVisible()
  // The count is the same as before: one question less, and one more.
  ties.set('thomas', 'waits', 'first-aid')
  notify(server.world, 'maria', person(server, 'thomas'), [111, 'first-aid', 'asksToJoin'])
  await expect(notices.getByRole('button', { name: /^accept Fr. Thomas / })).toBeVisible()
  await expect.poll(() => ties.has('ruth', 'follows', 'first-aid')).toBe(true)
})
