import { expect, openMenu, screen, test } from './journey'
import { startSignedIn } from './startSignedIn'

test('a member gives to a group on its own giving site, and comes back to the group', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  await openMenu(page, 'Groups')
  await screen(page, 'DiscoverGroups').getByRole('button', { name: 'See All: Nearby' }).click()
  await screen(page, 'GroupList').getByText('Young Adults San Antonio').click()
  const group = screen(page, 'GroupSection')
  const opening = page.waitForEvent('popup')
  await group.getByRole('button', { name: 'Give', exact: true }).click()
  const site = await opening
  await expect(site.getByRole('heading', { name: 'Give' })).toBeVisible()
  expect(site.url()).toContain('page=young-adults')
  // The site cannot lead the app away.
  expect(await site.evaluate(() => window.opener)).toBeNull()

  const giving = screen(page, 'GivingWebPage')
  await expect(giving.getByText('Young Adults San Antonio')).toBeVisible()
  await giving.getByRole('button', { name: 'Go back' }).click()
  await expect(group.getByRole('button', { name: 'Give', exact: true })).toBeVisible()
  // Who gives goes on there, whatever happens here.
  expect(site.isClosed()).toBe(false)
})
