import type { Page } from '@playwright/test'
import { expect, openMenu, postWith, press, screen, test } from './journey'
import { startSignedIn } from './startSignedIn'

const composer = (page: Page) => screen(page, 'NewsPost')
const words = (page: Page) => composer(page).getByRole('textbox')
const send = (page: Page) => composer(page).getByRole('button', { name: 'Send' }).click()
const feed = (page: Page) => screen(page, 'Home')

const compose = async (page: Page, text: string) => {
  await press(page, 'POST')
  await words(page).pressSequentially(text)
}
const choosePhoto = async (page: Page) => {
  await press(page, 'Add Photo')
  const chooser = page.waitForEvent('filechooser')
  await press(page, 'Choose from Gallery')
  await (await chooser).setFiles('server/assets/lake.jpg')
  await press(page, 'Done')
}
const attachPhoto = async (page: Page) => {
  await choosePhoto(page)
  await expect(composer(page).getByRole('img', { name: 'Picture of the post' })).toBeVisible()
}

test('a post with a mention and a photo is written, and edited without losing them', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  await compose(page, 'Good morning from the lake, @rut')
  await composer(page).getByRole('button', { name: 'Ruth Bennett' }).click()
  await page.keyboard.type('and all!')
  await attachPhoto(page)
  await send(page)

  const text = 'Good morning from the lake, @ruth_bennett and all!'
  await expect(feed(page).getByText(text)).toBeInViewport()
  const post = server.world.posts.at(-1)!
  expect(post).toMatchObject({
    by: 'maria',
    description: text,
    postImage: expect.stringMatching(/img_\d+\.jpg$/),
  })
  expect(server.world.notifications.at(-1)).toMatchObject({ to: 'ruth', ObjectId: post._id })

  const { postImage } = post
  await feed(page).getByTestId(`post-${post._id}`).getByRole('button', { name: 'More' }).click()
  await press(page, 'Edit')
  await press(page, 'YES')
  const editor = screen(page, 'EditNewsPost')
  await expect(editor.getByRole('img', { name: 'Picture of the post' })).toBeVisible()
  await editor.getByRole('textbox').press('Control+End')
  await page.keyboard.type(' Come along.')
  await editor.getByRole('button', { name: 'Send' }).click()
  await expect(feed(page).getByText(`${text} Come along.`)).toBeVisible()
  await expect(feed(page).getByRole('link', { name: '@ruth_bennett' }).first()).toBeVisible()
  expect(post).toMatchObject({ description: `${text} Come along.`, postImage })
})

test('a post takes along the photo that is still being read', async ({ page, server }) => {
  await startSignedIn(page, server)
  // The photo is read when the journey says so.
  await page.evaluate(() => {
    const { toBlob } = HTMLCanvasElement.prototype
    const mayRead = new Promise<void>(resolve => Object.assign(window, { readPhoto: resolve }))
    HTMLCanvasElement.prototype.toBlob = function (...told) {
      mayRead.then(() => toBlob.apply(this, told))
    }
  })
  await compose(page, 'The lake in a hurry')
  await choosePhoto(page)
  await expect(composer(page).getByRole('button', { name: 'Send' })).toBeDisabled()
  await page.evaluate(() => (window as any).readPhoto())
  await send(page)
  await expect(feed(page).getByText('The lake in a hurry')).toBeInViewport()
  expect(server.world.posts.at(-1)).toMatchObject({ postImage: expect.stringMatching(/img_\d+\.jpg$/) })
})

test('a link shows its page, also in place of an earlier one, and leaves the text for it', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  await compose(page, `Read this: ${server.address}/outside/site/st-brigid`)
  await expect(composer(page).getByText('St. Brigid')).toBeVisible()
  await page.goBack()
  await press(page, 'POST')
  await words(page).fill(`Read this: ${server.address}/outside/site/news/garden`)
  await expect(composer(page).getByText('The parish garden that feeds')).toBeVisible()
  await send(page)
  await expect(feed(page).getByText('The parish garden that feeds').first()).toBeInViewport()
  expect(server.world.posts.at(-1)).toMatchObject({
    description: 'Read this:',
    preview: { url: '/outside/site/news/garden' },
  })
})

test('a refused post keeps its text, and a closed composer its draft', async ({ page, server }) => {
  await startSignedIn(page, server)
  await compose(page, 'Coffee after Mass?')
  await page.route('**/postData', route => route.fulfill({ json: { code: 400, msg: 'Not just now.' } }))
  await send(page)
  await expect(page.getByText('Not just now.')).toBeVisible()
  await expect(words(page)).toHaveValue('Coffee after Mass?')
  await page.unroute('**/postData')

  await composer(page).getByRole('button', { name: 'Go back' }).click()
  await press(page, 'Cancel')
  await send(page)
  await expect(feed(page).getByText('Coffee after Mass?')).toBeInViewport()
  await press(page, 'POST')
  await expect(words(page)).toHaveValue('')
})

test('a draft survives a restart with its photo, and is posted once though the answer got lost', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  await compose(page, 'The lake at dawn')
  await attachPhoto(page)
  await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage))).toMatch(/img_\d+\.jpg/)
  await page.reload()
  await press(page, 'POST')
  await expect(words(page)).toHaveValue('The lake at dawn')
  await expect(composer(page).getByRole('img', { name: 'Picture of the post' })).toBeVisible()

  // The server takes the post, the app does not hear of it, and no mark tells the second try from another post.
  let isHeard = false
  await page.route('**/postData', async route => {
    const { mark, ...body } = route.request().postDataJSON()
    const response = await route.fetch({ postData: body })
    return isHeard ? route.fulfill({ response }) : route.abort()
  })
  await page.route('**/userFeeds', route => route.abort(), { times: 2 })
  await send(page)
  await expect(page.getByText('Network request failed')).toBeVisible()
  isHeard = true
  // While nobody can tell whether it is there, it does not go out again.
  const isUnknown = page.waitForEvent('requestfailed', request => request.url().endsWith('/userFeeds'))
  await send(page)
  await isUnknown
  await words(page).focus()
  await page.keyboard.type(' was pink')
  // After a restart, what was written since is still there to be sent.
  await expect.poll(() => page.evaluate(() => localStorage['persist:drafts'])).toMatch(/was pink/)
  await page.reload()
  await press(page, 'POST')
  await expect(words(page)).toHaveValue('The lake at dawn was pink')
  await send(page)
  await expect(feed(page).getByText('The lake at dawn was pink')).toBeInViewport()
  await expect
    .poll(() => server.world.posts.filter(({ description }) => description.startsWith('The lake at dawn')))
    .toMatchObject([
      { description: 'The lake at dawn was pink', postImage: expect.stringMatching(/img_\d+\.jpg$/) },
    ])
})

test('what is being written in two tabs is there after a restart', async ({ page, server, context }) => {
  await startSignedIn(page, server)
  const other = await context.newPage()
  await other.goto('/')
  const kept = () => page.evaluate(() => localStorage['persist:drafts'])
  await compose(other, 'Soup')
  await expect.poll(kept).toMatch(/Soup/)
  await compose(page, 'Bread')
  await expect.poll(kept).toMatch(/Soup.*Bread/)
  await other.close()
  await page.reload()
  await press(page, 'POST')
  await expect(words(page)).toHaveValue('Bread')
  await send(page)
  await expect(composer(page)).toHaveCount(0)
  await press(page, 'POST')
  await expect(words(page)).toHaveValue('Soup')
})

test('what a page says on the wall stands on its own, and its writer is shown it', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  await expect(
    feed(page)
      .getByTestId(/^post-/)
      .first(),
  ).toBeVisible()
  await page.mouse.move(195, 500)
  await page.mouse.wheel(0, 2500)
  await compose(page, 'Forty jars of soup')
  await press(page, 'Share as')
  await press(page, 'Santos Soups to Go')
  await expect(composer(page).getByText('Santos Soups to Go')).toHaveCount(2)
  await send(page)
  await expect(feed(page).getByText('Forty jars of soup')).toBeInViewport()
  expect(server.world.posts.at(-1)).toMatchObject({
    as: 'santos-soups',
    kind: 'business',
    on: ['santos-soups'],
  })
})

test('what was written as a page goes out as that page, also when nobody tells which pages there are', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  await compose(page, 'Closed tomorrow')
  await press(page, 'Share as')
  await press(page, 'Santos Soups to Go')
  await expect.poll(() => page.evaluate(() => localStorage['persist:drafts'])).toMatch(/santos-soups/)
  await page.route('**/myPages', route => route.abort())
  await page.reload()
  await press(page, 'POST')
  await expect(words(page)).toHaveValue('Closed tomorrow')
  await send(page)
  await expect(feed(page).getByText('Closed tomorrow')).toBeInViewport()
  expect(server.world.posts.at(-1)).toMatchObject({ as: 'santos-soups', on: ['santos-soups'] })
})

test('a post waits for its photo, also when its writer goes on', async ({ page, server, context }) => {
  await startSignedIn(page, server)
  let answer = (_isStored: boolean) => {}
  const isStored = new Promise<boolean>(resolve => {
    answer = resolve
  })
  await page.route('**/outside/storage', async route =>
    (await isStored) ? route.continue() : route.fulfill({ status: 503 }),
  )
  await compose(page, 'The lake at noon')
  await press(page, 'My wall')
  await press(page, 'Groups')
  const groups = screen(page, 'NewsPostTargets')
  await groups.getByRole('checkbox', { name: /^Soup Kitchen Helpers/ }).click()
  await groups.getByRole('button', { name: 'DONE' }).click()
  await attachPhoto(page)
  await send(page)
  await expect(page.getByText('Your post will appear soon.')).toBeVisible()
  await press(page, 'OK')
  await expect(composer(page)).toHaveCount(0)
  await press(page, 'POST')
  await expect(words(page)).toHaveValue('')
  // Another tab leaves it alone.
  const other = await context.newPage()
  await other.goto('/')
  await press(other, 'POST')
  await expect(words(other)).toHaveValue('')

  await words(page).pressSequentially('The next one')
  answer(false)
  await expect(page.getByText('Your post has not been sent')).toBeVisible()
  // Whoever is still typing answers nothing by it.
  await expect(words(page)).not.toBeFocused()
  await page.keyboard.press('Space')
  await page.unroute('**/outside/storage')
  await press(page, 'Edit')
  await expect(words(page)).toHaveValue('The lake at noon')
  await send(page)
  await expect(feed(page).getByText('The lake at noon')).toBeInViewport()
  expect(server.world.posts.at(-1)).toMatchObject({
    on: ['soup-kitchen'],
    postImage: expect.stringMatching(/img_\d+\.jpg$/),
  })
})

test('a post that the app was closed over comes back to its writer, without the photo that has gone', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  await page.route('**/outside/storage', () => {})
  await compose(page, 'The lake at dusk')
  await attachPhoto(page)
  await send(page)
  await press(page, 'OK')
  await expect.poll(() => page.evaluate(() => localStorage['persist:drafts'])).toMatch(/sent/)
  await page.reload()

  await expect(page.getByText('Your post has not been sent')).toBeVisible()
  await press(page, 'Edit')
  await expect(page.getByText('The photo or video is no longer there.')).toBeVisible()
  await expect(composer(page).getByRole('img', { name: 'Picture of the post' })).toHaveCount(0)
  await send(page)
  await expect(feed(page).getByText('The lake at dusk')).toBeInViewport()
  await page.reload()
  await expect(feed(page).getByText('The lake at dusk')).toBeVisible()
  await expect(page.getByText('Your post has not been sent')).toHaveCount(0)
})

test('each draft keeps its own pages, whatever is written beside it, and the next begins with what was sent', async ({
  page,
  server,
}) => {
  const post = postWith(server, 'Last night we served 143 bowls')
  const group = post.on
  const edit = async () => {
    const card = screen(page, 'MyProfile').getByTestId(`post-${post._id}`)
    await card.getByRole('button', { name: 'More' }).click()
    await press(page, 'Edit')
    await press(page, 'YES')
  }
  await startSignedIn(page, server)
  await openMenu(page, 'My Personal Profile')
  await edit()
  await expect(composer(page).getByRole('button', { name: 'Remove Soup Kitchen Helpers' })).toBeVisible()

  await press(page, 'POST')
  const other = screen(page, 'EditNewsPost')
  await other.getByRole('button', { name: 'My wall' }).click()
  await press(page, 'Groups')
  const groups = screen(page, 'NewsPostTargets')
  await groups.getByRole('checkbox', { name: /^Slow Trail Runners/ }).click()
  await groups.getByRole('button', { name: 'DONE' }).click()
  await other.getByRole('button', { name: 'Go back' }).click()

  await expect(composer(page).getByRole('button', { name: 'Remove Soup Kitchen Helpers' })).toBeVisible()
  await words(page).press('Control+End')
  await page.keyboard.type(' Thank you!')
  await send(page)
  await expect.poll(() => post.description).toMatch(/ Thank you!$/)
  expect(post.on).toEqual(group)

  await edit()
  await expect(words(page)).toHaveValue(/ Thank you!$/)
})

test('whose session has ended finds again what was written in two tabs', async ({
  page,
  server,
  context,
}) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 29.42, longitude: -98.49 })
  await startSignedIn(page, server)
  const other = await context.newPage()
  await other.goto('/')
  await compose(other, 'Soup')
  await compose(page, 'Still warm: forty loaves')
  server.world.sessions.clear()
  await send(page)
  // The first tab waits for its writer, though the second one signs in before.
  for (const tab of [other, page]) {
    await tab.getByRole('textbox', { name: 'Username or Email address' }).fill('maria@pewfold.example')
    await tab.getByRole('textbox', { name: 'Password' }).fill('welcome123')
    await tab.keyboard.press('Enter')
    await press(tab, 'CONTINUE')
    await expect(feed(tab)).toBeVisible()
  }
  await press(page, 'Edit')
  await expect(words(page)).toHaveValue('Still warm: forty loaves')
  await send(page)
  await expect(feed(page).getByText('Still warm: forty loaves')).toBeVisible()
  expect(server.world.posts.filter(({ description }) => description.startsWith('Still warm'))).toHaveLength(1)
  await press(page, 'POST')
  await expect(words(page)).toHaveValue('Soup')
})
