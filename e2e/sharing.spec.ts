import type { Page } from '@playwright/test'
import { expect, screen, test } from './journey'
import { startSignedIn } from './startSignedIn'

const choose = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

test('a post goes to the groups that its writer ticks, and leads to them', async ({ page, server }) => {
  await startSignedIn(page, server)
  await choose(page, 'POST')
  const composer = screen(page, 'NewsPost')
  const targets = screen(page, 'NewsPostTargets')
  await composer.getByRole('button', { name: 'My wall' }).click()
  await choose(page, 'Parishes')
  await expect(targets.getByRole('checkbox', { name: 'St. Clare by the River' })).toBeDisabled()
  await targets.getByRole('button', { name: 'DONE' }).click()

  await composer.getByRole('button', { name: 'My wall' }).click()
  await choose(page, 'Groups')
  for (const name of ['Soup Kitchen Helpers', 'Sunday Bread Run', 'Slow Trail Runners', 'Sunday Bread Run'])
    await targets.getByRole('checkbox', { name }).click()
  await targets.getByRole('button', { name: 'DONE' }).click()
  await composer.getByRole('textbox').fill('Who has a van on Friday?')
  await composer.getByRole('button', { name: 'Send' }).click()

  const post = screen(page, 'Home')
    .getByTestId(/^post-/)
    .filter({ hasText: 'Who has a van on Friday?' })
  await post.getByText('2 groups').click()
  const places = screen(page, 'MultiFeedPostTargets')
  await expect(places.getByText('Slow Trail Runners')).toBeVisible()
  await places.getByText('Soup Kitchen Helpers').click()
  await expect(screen(page, 'GroupSection').getByText('Soup Kitchen Helpers').first()).toBeVisible()
})

test('a caption stands above a shared post once the server has it', async ({ page, server }) => {
  await startSignedIn(page, server)
  const home = screen(page, 'Home')
  await home.getByRole('button', { name: 'Share', exact: true }).first().click()
  await choose(page, 'Share on your wall')
  const share = home.getByTestId(/^post-/).filter({ hasText: 'just now' })
  await share.getByRole('button', { name: 'More' }).click()
  await choose(page, 'Edit')

  const editor = screen(page, 'EditCaption')
  await editor.getByRole('textbox').fill('Worth the wait.')
  await page.route('**/updateSharePost', route => route.fulfill({ json: { code: 400, msg: 'Not now.' } }))
  await choose(page, 'POST')
  await expect(page.getByText('Not now.')).toBeVisible()
  await page.unroute('**/updateSharePost')
  await editor.getByRole('button', { name: 'POST', exact: true }).click()
  await expect(share.getByText('Worth the wait.')).toBeVisible()
  expect(server.world.posts.at(-1)).toMatchObject({ caption: 'Worth the wait.' })
})
