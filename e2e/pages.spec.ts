import { expect, openMenu, type Server, screen, sharedAddress, test } from './journey'
import { startSignedIn } from './startSignedIn'

const groupCalled = ({ world }: Server, name: string) =>
  world.group.find(({ groupName }) => groupName === name)!

test('a member finds a group, joins it, and each page keeps its own on the way back', async ({
  page,
  server,
}) => {
  const psalms = groupCalled(server, 'Psalms Out Loud')
  const follows = () => server.world.ties.has('maria', 'follows', psalms._id)
  await startSignedIn(page, server)
  await openMenu(page, 'Groups')
  const discover = screen(page, 'DiscoverGroups')
  await discover.getByRole('button', { name: 'See All: Recommended' }).click()
  const list = screen(page, 'GroupList')
  await list.getByRole('button', { name: 'Join Group Psalms Out Loud' }).click()
  await expect(list.getByRole('button', { name: 'Leave Psalms Out Loud' })).toBeVisible()
  await expect.poll(follows).toBe(true)

  await list.getByText('Psalms Out Loud').click()
  const group = screen(page, 'GroupSection')
  await expect(group.getByRole('heading', { name: 'Psalms Out Loud' })).toBeVisible()
  await group.getByRole('button', { name: 'Unfollow' }).click()
  await page.getByRole('button', { name: 'YES' }).click()
  await expect(group.getByRole('button', { name: 'Follow', exact: true })).toBeVisible()
  await expect.poll(follows).toBe(false)

  // Who runs it deletes it meanwhile.
  server.world.group.splice(server.world.group.indexOf(psalms), 1)
  await group.getByRole('button', { name: 'Follow', exact: true }).click()
  await expect(group.getByRole('heading', { name: 'Psalms Out Loud' })).toHaveCount(0)
  await group.getByRole('button', { name: 'Go Back' }).click()
  await expect(list.getByRole('heading', { name: 'Recommended' })).toBeVisible()
  await expect(list.getByText('Psalms Out Loud')).toHaveCount(0)
})

test('who runs a group changes a setting; what the server refuses is not shown as done', async ({
  page,
  server,
}) => {
  const group = groupCalled(server, 'First Aid for Parish Halls')
  const before = group.privacyType
  await startSignedIn(page, server)
  await openMenu(page, 'Groups')
  await screen(page, 'DiscoverGroups').getByRole('tab', { name: 'My Groups' }).click()
  await screen(page, 'MyGroups').getByText('First Aid for Parish Halls').click()
  await screen(page, 'GroupSection').getByRole('button', { name: 'Settings' }).click()
  const settings = screen(page, 'GroupSetting')

  const choose = async (option: string) => {
    await settings.getByRole('button', { name: 'Group Privacy Settings' }).click()
    await page.getByRole('radio', { name: option }).click()
    await page.getByRole('button', { name: 'Save' }).click()
    await page.getByRole('button', { name: 'OK' }).click()
  }
  await page.route('**/updateGroupSetting', route => route.abort(), { times: 1 })
  await choose('Invite Only')
  await expect(page.getByText('Network request failed')).toBeVisible()
  await settings.getByRole('button', { name: 'Group Privacy Settings' }).click()
  await expect(page.getByRole('radio', { name: 'Invite Only' })).not.toBeChecked()
  await page.getByRole('button', { name: 'Cancel' }).click()
  expect(group.privacyType).toBe(before)

  await choose('Invite Only')
  await expect(page.getByText('Settings saved successfully')).toBeVisible()
  expect(group.privacyType).toBe(2)

  await settings.getByRole('button', { name: 'Invite People' }).click()
  const people = screen(page, 'InviteUsers')
  await people.getByLabel('Search').fill('thomas')
  await people.getByRole('button', { name: /^INVITE .*Thomas Kelly/ }).click()
  await expect(people.getByRole('button', { name: /^INVITED .*Thomas Kelly/ })).toBeVisible()
  await expect.poll(() => server.world.ties.has('thomas', 'invited', group._id)).toBe(true)
})

test('a group that was opened from the settings of another leaves them as they were', async ({
  page,
  server,
}) => {
  const [soup, trail] = ['Soup Kitchen Helpers', 'Slow Trail Runners'].map(name => groupCalled(server, name))
  await startSignedIn(page, server)
  await openMenu(page, 'Groups')
  await screen(page, 'DiscoverGroups').getByRole('tab', { name: 'My Groups' }).click()
  await screen(page, 'MyGroups').getByText('Soup Kitchen Helpers').click()
  await screen(page, 'GroupSection').getByRole('button', { name: 'Settings' }).click()
  const settings = screen(page, 'GroupSetting')
  await settings.getByRole('button', { name: 'Verified Groups' }).click()
  const list = screen(page, 'VerifiedGroupMembers')
  const rows = list.getByRole('button', { name: /^(UN)?VERIFY / })
  await expect(rows.first()).toBeVisible()
  const count = await rows.count()
  await list.getByText('Slow Trail Runners').click()
  const other = screen(page, 'GroupSection').last()
  await expect(other.getByRole('heading', { name: 'Slow Trail Runners' })).toBeVisible()
  await other.getByRole('button', { name: 'Go Back' }).click()

  await expect(rows).toHaveCount(count)
  await list.getByRole('button', { name: 'Go Back' }).click()
  await expect(settings.getByRole('heading', { name: 'Soup Kitchen Helpers' })).toBeVisible()
  await settings.getByRole('button', { name: 'Newsfeed Settings' }).click()
  await page.getByRole('radio', { name: 'Allow only Admins' }).click()
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByText('Settings saved successfully')).toBeVisible()
  expect([soup.feedType, trail.feedType]).toEqual([3, 1])
})

test('a group is founded with its picture and its place', async ({ page, server }) => {
  await startSignedIn(page, server)
  await openMenu(page, 'Groups')
  await screen(page, 'DiscoverGroups').getByRole('tab', { name: 'Create' }).click()
  const form = screen(page, 'CreateEditGroup')
  const create = form.getByRole('button', { name: 'CREATE' })
  await create.click()
  await expect(page.getByText('Please Enter Group Name')).toBeVisible()

  await form.getByLabel('Group Name').fill('Kite Makers')
  const username = form.getByLabel('Group Username')
  await username.focus()
  // As the keyboard of a phone writes: a word grows, letter by letter, until it is done.
  const browser = await page.context().newCDPSession(page)
  for (const text of ['K', 'Ki', 'Kite'])
    await browser.send('Input.imeSetComposition', {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    })
  await browser.send('Input.insertText', { text: 'Kite' })
  await page.keyboard.type(' Mers')
  for (let letters = 0; letters < 3; letters++) await page.keyboard.press('ArrowLeft')
  await page.keyboard.type('AK')
  await expect(username).toHaveValue('@kite_makers')
  await form.getByLabel('Description').fill('Paper, string and wind.')
  await form.getByRole('button', { name: 'Select Category' }).click()
  await screen(page, 'Categories').getByRole('button', { name: 'Crafts' }).click()
  await form.getByRole('button', { name: 'Location' }).click()
  const address = screen(page, 'AddAddress')
  const search = address.getByLabel('Search', { exact: true })
  // The address of the place that the map begins with.
  await expect(search).not.toHaveValue('')
  await search.fill('Galway')
  await address
    .getByRole('button', { name: /Galway/ })
    .first()
    .click()
  await address.getByRole('button', { name: 'Select Address' }).click()

  await form.getByRole('button', { name: 'Upload Profile' }).click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Choose from Gallery' }).click()
  await (await chooser).setFiles('server/assets/lake.jpg')
  await page.getByRole('button', { name: 'Done' }).click()
  await expect(form.getByText('Upload Profile')).toBeHidden()
  await expect(create).toBeEnabled()
  await create.click()

  const group = screen(page, 'GroupSection')
  await expect(group.getByRole('heading', { name: 'Kite Makers' })).toBeVisible()
  expect(groupCalled(server, 'Kite Makers')).toMatchObject({
    userName: '@kite_makers',
    categoryName: 'Crafts',
    groupCreatedById: 'maria',
  })
})

test('an event is joined from its shared address, and left again', async ({ page, server }) => {
  const event = server.world.event.find(
    ({ _id, publicEvent, eventCreatedBy }) =>
      publicEvent && eventCreatedBy !== 'maria' && !server.world.ties.has('maria', 'follows', _id),
  )!
  await startSignedIn(page, server)
  await page.goto(await sharedAddress(server, 'event', event._id))
  const card = screen(page, 'EventDetailsInfo')
  await card.getByRole('button', { name: /^(Join|Accept)$/ }).click()
  await expect(card.getByRole('button', { name: 'Leave' })).toBeVisible()
  await card.getByRole('tab', { name: 'People' }).click()
  await expect(card.getByText('Maria Santos')).toBeVisible()

  await card.getByRole('button', { name: 'Leave' }).click()
  await page.getByRole('button', { name: 'YES' }).click()
  await expect(card.getByRole('button', { name: /^(Join|Accept)$/ })).toBeVisible()
  await expect(card.getByText('Maria Santos')).toBeHidden()
  expect(server.world.ties.has('maria', 'follows', event._id)).toBe(false)
})

test('a group by invitation is closed to others, and shows its posts to those who accept', async ({
  page,
  server,
}) => {
  const { ties, people } = server.world
  const prayers = groupCalled(server, 'Night Shift Prayers')
  const stranger = people.find(
    ({ _id, step, parishId }) =>
      !parishId &&
      step === people[0].step &&
      !(['follows', 'invited', 'coAdmin', 'admin'] as const).some(tie => ties.has(_id, tie, prayers._id)),
  )!
  await startSignedIn(page, server, stranger.email)
  await page.goto(await sharedAddress(server, 'group', prayers._id))
  const group = screen(page, 'GroupSection')
  await expect(group.getByRole('button', { name: 'Invite Only' })).toBeDisabled()
  await expect(group.getByText('This group is private')).toBeVisible()

  ties.set(stranger._id, 'invited', prayers._id)
  await page.goto(await sharedAddress(server, 'group', prayers._id))
  await group.getByRole('button', { name: 'accept Night Shift Prayers' }).click()
  await expect(group.locator('[data-testid^=post-]').first()).toBeVisible()
})

test('a press that is refused or gets lost shows what has become of the page', async ({ page, server }) => {
  const soup = groupCalled(server, 'Soup Kitchen Helpers')
  await startSignedIn(page, server, 'ben@pewfold.example')
  await page.goto(await sharedAddress(server, 'group', soup._id))
  const group = screen(page, 'GroupSection')
  const follow = group.getByRole('button', { name: 'Follow', exact: true })
  await page.route(
    '**/joinGroup',
    async route => {
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )
  await follow.click()
  await expect(group.getByRole('button', { name: 'Unfollow' })).toBeVisible()
  await group.getByRole('button', { name: 'Unfollow' }).click()
  await page.getByRole('button', { name: 'YES' }).click()

  await expect(follow).toBeVisible()
  soup.privacyType = 2
  await follow.click()
  await expect(group.getByText('This group is private')).toBeVisible()
  await expect(follow).toHaveCount(0)
})

test('a page that was opened without a connection comes by itself, with its posts', async ({
  page,
  server,
  context,
}) => {
  await startSignedIn(page, server)
  await openMenu(page, 'Groups')
  await screen(page, 'DiscoverGroups').getByRole('tab', { name: 'My Groups' }).click()
  const row = screen(page, 'MyGroups').getByText('Soup Kitchen Helpers')
  await expect(row).toBeVisible()
  await context.setOffline(true)
  await row.click()
  const group = screen(page, 'GroupSection')
  await expect(group.getByText('Could not load data')).toBeVisible()
  await context.setOffline(false)
  await expect(group.locator('[data-testid^=post-]').first()).toBeVisible()
})
