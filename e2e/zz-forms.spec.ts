import { screen, test } from './journey'
import { startSignedIn } from './startSignedIn'

test('look at event and settings', async ({ page, server }) => {
  await startSignedIn(page, server)
  await screen(page, 'LandingPage').getByRole('button', { name: 'Settings', exact: true }).click()
  await screen(page, 'SettingMenu').getByRole('button', { name: 'Groups', exact: true }).click()
  await screen(page, 'DiscoverGroups').getByRole('tab', { name: 'My Groups' }).click()
  await screen(page, 'MyGroups').getByText('First Aid for Parish Halls').click()
  await screen(page, 'GroupSection').getByRole('button', { name: 'Settings' }).click()
  const settings = screen(page, 'GroupSetting')
  await settings.getByRole('button', { name: 'Group Privacy Settings' }).waitFor()
  await page.waitForTimeout(800)
  await page.screenshot({ path: '/tmp/formshots/settings.png' })
  await settings.getByRole('button', { name: 'Edit' }).first().click()
  await page.waitForTimeout(2500)
  await page.screenshot({ path: '/tmp/formshots/edit.png' })
  await page.getByRole('button', { name: 'Go Back' }).last().click()
  await page.waitForTimeout(800)
  await page.screenshot({ path: '/tmp/formshots/back.png' })
})
test('look at an event', async ({ page, server }) => {
  const event = server.world.event.find(({ eventCreatedBy }) => eventCreatedBy === 'maria')!
  await startSignedIn(page, server)
  const reply = await fetch(`${server.address}/outside/links`, {
    method: 'POST', headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ data: { type: 'event', id: event._id, userId: 'ben' } }),
  })
  await page.goto((await reply.json()).url)
  await screen(page, 'EventDetailsInfo').getByRole('button', { name: 'Edit' }).click()
  const form = screen(page, 'CreateEvent')
  await form.getByLabel('Event Name').fill('')
  await page.waitForTimeout(1000)
  await page.screenshot({ path: '/tmp/formshots/event0.png' })
  await form.getByRole('button', { name: 'UPDATE' }).click()
  await page.waitForTimeout(1000)
  await page.screenshot({ path: '/tmp/formshots/event1.png' })
})
