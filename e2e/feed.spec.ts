import type { Locator, Page } from '@playwright/test'
import { tellAs } from './chatClient'
import { expect, placeAtRest, placeOf, postWith, press, type Server, screen, scrollTo, test } from './journey'
import { startSignedIn } from './startSignedIn'

const feed = (page: Page) => screen(page, 'Home')
/** The card of the post that begins with a text. */
const card = (page: Page, server: Server, text: string) =>
  feed(page).getByTestId(`post-${postWith(server, text)._id}`)
/** Lets eight others like a post, Hannah the last of them. */
const letOthersLike = (server: Server, text: string) => {
  const others = server.world.people.slice(1, 9)
  postWith(server, text).reactions = others.map(({ _id }) => ({ by: _id, emojiType: 1 }))
}
const scroll = async (page: Page, points: number) => {
  await page.mouse.move(195, 500)
  await page.mouse.wheel(0, points)
}
/** Presses a button of the feed once the list rests: a press during a scroll counts as none. */
const pressAtRest = async (button: Locator) => {
  await button.scrollIntoViewIfNeeded()
  await placeAtRest(button)
  await button.click()
}
const chooseFrom = async (page: Page, post: Locator, entry: string) => {
  await pressAtRest(post.getByRole('button', { name: 'More' }))
  await press(page, entry)
}

const soup = 'Last night we served 143 bowls'
const bakery = 'First loaves are out!'

test('a member reads on through the pages, and pulls for what is new', async ({ page, server }) => {
  await startSignedIn(page, server)
  await expect(card(page, server, bakery)).toBeVisible()
  const deep = card(page, server, 'Found my grandmother')
  await scrollTo(page, deep)

  // The list loads again for the new share, and the reader stays where he is.
  await pressAtRest(deep.getByRole('button', { name: 'Share' }))
  const again = page.waitForResponse('**/feedsList')
  await press(page, 'Share on your wall')
  await again
  await placeAtRest(deep)
  await expect(deep).toBeInViewport()

  const [first] = server.world.posts.filter(({ description }) => description.startsWith(bakery))
  server.world.posts.push({ ...first, _id: 'fresh', at: Date.now(), description: 'Still warm!' })
  // The sheet that is still closing would take the first turn of the wheel.
  await expect(async () => {
    await scroll(page, -1e6)
    await expect(card(page, server, bakery)).toBeInViewport({ timeout: 1000 })
  }).toPass()

  const touch = await page.context().newCDPSession(page)
  const finger = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 195, y }] : [] })
  await finger('touchStart', 200)
  for (let y = 220; y <= 400; y += 20) await finger('touchMove', y)
  await finger('touchEnd')
  await expect(feed(page).getByText('Still warm!')).toBeInViewport()
})

test('who comes back from the comments reads on where they were', async ({ page, server }) => {
  await startSignedIn(page, server)
  const post = card(page, server, 'Found my grandmother')
  await scrollTo(page, post)
  const comments = post.getByText(/Comments?$/)
  const place = await placeAtRest(comments)
  const asked: unknown[] = []
  page.on('request', request => {
    if (request.url().endsWith('/feedsList')) asked.push(request.postDataJSON().skip)
  })
  await comments.click()
  await expect(screen(page, 'CommentList')).toBeVisible()
  // Longer than the card takes to cover the list.
  await expect(feed(page)).toBeHidden()
  await screen(page, 'CommentList').getByRole('button', { name: 'Back' }).click()
  await expect(comments).toBeInViewport()
  await expect.poll(() => placeOf(comments)).toEqual(place)
  // The next page may still come, but not the first one again.
  expect(asked).not.toContain(0)
})

test('a malformed post costs its own row only', async ({ page, server }) => {
  await startSignedIn(page, server)
  await page.route('**/feedsList', async route => {
    const response = await route.fetch()
    const reply = await response.json()
    const { data } = reply.response
    data.splice(
      1,
      0,
      null,
      { ...data[0], _id: 'link', link: ['no text'] },
      { ...data[0], _id: 'liked', likeUsers: [null] },
    )
    await route.fulfill({ response, json: reply })
  })
  await page.reload()
  await expect(card(page, server, bakery)).toBeVisible()
  await expect(feed(page).getByText('This could not be shown').first()).toBeVisible()
  await scrollTo(page, card(page, server, soup))
})

test('a reaction shows at once, and is taken back when the server refuses it', async ({ page, server }) => {
  for (const text of [soup, bakery]) letOthersLike(server, text)
  await startSignedIn(page, server)
  const post = card(page, server, soup)
  await post.getByText('8 Likes').click()
  await expect(post.getByText('9 Likes')).toBeVisible()
  await expect.poll(() => postWith(server, soup).reactions.length).toBe(9)

  const other = card(page, server, bakery)
  await expect(other.getByText('8 Likes')).toBeVisible()
  let release = () => {}
  await page.route('**/saveLike', async route => {
    await new Promise<void>(go => {
      release = go
    })
    await route.fulfill({ json: { code: 403, msg: 'Not today' } })
  })
  await other.getByText('8 Likes').click()
  await expect(other.getByText('9 Likes')).toBeVisible()
  release()
  await expect(other.getByText('8 Likes')).toBeVisible()

  // Gone meanwhile, which the list learns now.
  await page.unroute('**/saveLike')
  server.world.posts.splice(
    server.world.posts.findIndex(({ description }) => description.startsWith(bakery)),
    1,
  )
  await other.getByText('8 Likes').click()
  await expect(other).toHaveCount(0)
})

test('every reaction can be given with the keyboard', async ({ page, server }) => {
  letOthersLike(server, soup)
  await startSignedIn(page, server)
  const post = card(page, server, soup)
  await post.getByRole('button', { name: '8 Likes' }).focus()
  await page.keyboard.press('Tab')
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: 'Pray', exact: true }).press('Enter')
  await expect(post.getByRole('button', { name: '9 Likes, Pray', pressed: true })).toBeVisible()
})

test('the Tab key leads from post to post as they are seen', async ({ page, server }) => {
  const first = page.waitForResponse('**/feedsList')
  await startSignedIn(page, server)
  const { data } = (await (await first).json()).response
  await expect(card(page, server, bakery)).toBeVisible()
  const met = new Set<string | undefined>()
  for (let steps = 0; steps < 80; steps++) {
    await page.keyboard.press('Tab')
    met.add(
      await page.evaluate(
        () => document.activeElement?.closest<HTMLElement>('[data-testid^=post-]')?.dataset.testid,
      ),
    )
  }
  met.delete(undefined)
  expect(met.size).toBeGreaterThan(7)
  expect([...met]).toEqual(data.slice(0, met.size).map(({ _id }: { _id: string }) => `post-${_id}`))
})

test('posts are shared, edited, deleted and reported', async ({ page, server }) => {
  await startSignedIn(page, server)
  const mine = card(page, server, soup)

  await pressAtRest(mine.getByRole('button', { name: 'Share' }))
  await press(page, 'Share on your wall')
  await expect(page.getByText('Feed shared on your wall successfully.')).toBeVisible()
  await expect(feed(page).getByText("shared Maria Santos's post.")).toBeVisible()

  await chooseFrom(page, mine, 'Edit')
  await press(page, 'YES')
  await expect(screen(page, 'EditNewsPost')).toBeVisible()
  await page.reload()

  await chooseFrom(page, mine, 'Delete')
  // The second tap of somebody in a hurry opens nothing of what lies below.
  await page.getByRole('button', { name: 'YES', exact: true }).dblclick()
  await expect(mine).toHaveCount(0)
  expect(server.world.posts.some(({ description }) => description.startsWith(soup))).toBe(false)

  const other = card(page, server, bakery)
  await chooseFrom(page, other, 'Report')
  await press(page, 'OTHER')
  await press(page, 'SUBMIT')
  await expect(page.getByText('Please enter details')).toBeVisible()
  await page.getByPlaceholder('Write your report...').fill('It makes me hungry.')
  await press(page, 'SUBMIT')
  await press(page, 'CLOSE')
  await expect(other).toHaveCount(0)
  expect(server.world.reports).toMatchObject([{ type: 3, reason: 'It makes me hungry.' }])
})

test('taps open people, pages and more', async ({ page, server }) => {
  letOthersLike(server, soup)
  await startSignedIn(page, server)
  for (const [text, route] of [
    ['Lucía Fernández', 'UserProfile'],
    ['Maria Santos', 'MyProfile'],
    ['shared this post on Soup Kitchen Helpers Group.', 'GroupSection'],
    ['4 Comments', 'CommentList'],
    ['Liked by Hannah Kowalski & 7 other users.', 'UserLikeList'],
    ['Search', 'Search'],
  ]) {
    await pressAtRest(feed(page).getByText(text, { exact: true }).first())
    await expect(screen(page, route)).toBeVisible()
    await page.reload()
  }
})

test('the video in view plays, and rests when it leaves', async ({ page, server }) => {
  await startSignedIn(page, server)
  const post = card(page, server, 'Morning crossing.')
  await scrollTo(page, post)
  const isPlaying = () => post.locator('video').evaluate(video => !(video as HTMLVideoElement).paused)
  await expect.poll(isPlaying).toBe(true)
  await scroll(page, 400)
  await expect.poll(isPlaying).toBe(false)
  await scroll(page, -400)
  await expect.poll(isPlaying).toBe(true)
  await page.getByRole('tab', { name: 'Connect' }).click()
  await expect.poll(isPlaying).toBe(false)
  await page.getByRole('tab', { name: 'Home' }).click()
  await expect.poll(isPlaying).toBe(true)
})

test('for who wants less motion a video waits for a tap', async ({ page, server }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await page.clock.install()
  await startSignedIn(page, server)
  const post = card(page, server, 'Morning crossing.')
  await scrollTo(page, post)
  await page.clock.runFor(1000)
  await expect(post.locator('video')).toHaveCount(0)
  await post.getByRole('button', { name: 'Play' }).click()
  await expect
    .poll(() => post.locator('video').evaluate((video: HTMLVideoElement) => !video.paused))
    .toBe(true)
})

test('a shared link brings others to the post', async ({ page, server, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await startSignedIn(page, server)
  await pressAtRest(card(page, server, soup).getByRole('button', { name: 'Share' }))
  await press(page, 'Share with others')
  await expect(page.getByText('Copied!')).toBeVisible()
  await page.goto(await page.evaluate(() => navigator.clipboard.readText()))
  await expect(screen(page, 'FeedDetail')).toBeVisible()
})

test('a chat message is announced, and its notice opens the conversation', async ({
  page,
  server,
  context,
}) => {
  await context.grantPermissions(['notifications'])
  // The system shows notices where a journey cannot tap them.
  await page.addInitScript(() => {
    const Notice = window.Notification
    window.Notification = class extends Notice {
      constructor(title: string, options?: NotificationOptions) {
        super(title, options)
        Object.assign(window, { notice: this, noticeText: `${title}: ${options?.body}` })
      }
    } as typeof Notification
  })
  // Nothing else waits to be read.
  server.world.chat.put('inbox/maria', null)
  await startSignedIn(page, server)
  await expect(feed(page)).toBeVisible()
  // The notice names who writes, whatever he calls himself.
  const write = (text: string) => tellAs(server, 'ben', 'maria', 'Claire Thompson', text)
  await write('The soup is ready.')
  await expect(feed(page).getByRole('button', { name: 'Chat, 1' })).toBeVisible()
  await expect
    .poll(() => page.evaluate(() => (window as any).noticeText))
    .toBe('Ben Whitaker: Unread message\nThe soup is ready.')
  await page.evaluate(() => (window as any).notice.onclick())
  await expect(screen(page, 'ChatPage')).toBeVisible()

  // What comes into the open conversation is no news.
  await write('And the bread.')
  await expect.poll(() => (server.world.chat.get() as any).inbox.maria['maria-ben'].isNotify).toBe(true)
  expect(await page.evaluate(() => (window as any).noticeText)).not.toContain('And the bread.')
})
