import type { Page } from '@playwright/test'
import {
  expect,
  holdBack,
  placeAtRest,
  placeOf,
  press,
  type Server,
  screen,
  sharedAddress,
  test,
} from './journey'
import { startSignedIn } from './startSignedIn'

const openConnect = async (page: Page, server: Server) => {
  await startSignedIn(page, server)
  await page.getByRole('tab', { name: 'Connect' }).click()
  return screen(page, 'Connect')
}
const scroll = async (page: Page, by: number) => {
  await page.mouse.move(200, 500)
  await page.mouse.wheel(0, by)
}

test('the grid fills as one scrolls, and its clips play in view alone', async ({ page, server }) => {
  const connect = await openConnect(page, server)
  const clips = connect.locator('video')
  const isPlaying = () => clips.evaluate((clip: HTMLVideoElement) => !clip.paused && clip.muted)
  await expect(clips).toHaveCount(1)
  await expect.poll(isPlaying).toBe(true)

  const grid = server.world.posts.filter(({ link }) => /\.mp4$/.test(link))
  expect(grid.length).toBeGreaterThan(2)
  const tiles = new Set<string | null>()
  await expect(async () => {
    await scroll(page, 600)
    for (const tile of await connect.getByRole('button').all())
      tiles.add(await tile.getAttribute('aria-label'))
    expect(tiles.size).toBeGreaterThan(25)
  }).toPass()
  await expect(clips).toHaveCount(1)

  await page.getByRole('tab', { name: 'Home' }).click()
  await expect(clips).toHaveCount(0)
  await page.getByRole('tab', { name: 'Connect' }).click()
  await expect(clips).toHaveCount(1)
})

test('a member finds a video by its category and a word, watches, likes and comments on it', async ({
  page,
  server,
}) => {
  const connect = await openConnect(page, server)
  const answer = await holdBack(page, '**/getVideoCategory*')
  await connect.getByRole('tab', { name: 'Video', exact: true }).click()
  const search = connect.getByPlaceholder('Search videos')
  await search.fill('guitar')
  const place = await placeAtRest(search)
  answer()
  // The categories come while somebody types, and move nothing.
  const music = connect.getByRole('tab', { name: 'Music' })
  await expect(music).toBeVisible()
  await expect(search).toBeFocused()
  expect(await placeOf(search)).toEqual(place)
  await music.click()
  const video = connect.getByTestId(/^video-/)
  await expect(video).toHaveCount(1)
  await expect(video).toContainText('How a guitar gets its voice')

  const player = video.frameLocator('iframe').locator('video')
  const play = async () => {
    await video.getByRole('button', { name: 'Play' }).click()
    await expect.poll(() => player.evaluate((film: HTMLVideoElement) => !film.paused)).toBe(true)
  }
  const second = () => player.evaluate((film: HTMLVideoElement) => film.currentTime)
  await play()
  await expect.poll(second).toBeGreaterThan(1.2)
  await connect.getByRole('tab', { name: 'Explore' }).click()
  await expect(video.locator('iframe')).toHaveCount(0)
  await connect.getByRole('tab', { name: 'Video', exact: true }).click()
  await play()
  // It goes on where it was.
  expect(await second()).toBeGreaterThanOrEqual(1)

  const like = video.getByRole('button', { name: /^(\d+ Likes|Like)\b/ })
  const wasLiked = (await like.getAttribute('aria-pressed')) === 'true'
  await like.click()
  await expect(like).toHaveAttribute('aria-pressed', String(!wasLiked))
  const { reactions } = server.world.contents.find(({ videoTitle }) => /guitar/.test(videoTitle))!
  await expect.poll(() => reactions.some(({ by }) => by === 'maria')).toBe(!wasLiked)

  await video.getByRole('button', { name: '0 Comments' }).click()
  const comments = screen(page, 'VideoFeedCommentList')
  await expect(video.locator('iframe')).toHaveCount(0)
  await comments.getByRole('textbox').fill('Forty coats!')
  await comments.getByRole('button', { name: 'Send' }).click()
  await expect(comments.getByText('Forty coats!')).toBeVisible()
  await comments.getByRole('button', { name: 'Go Back' }).click()
  await expect(video.getByRole('button', { name: '1 Comments' })).toBeVisible()
})

test('a visitor of a shared parish watches its videos and opens its links', async ({ page, server }) => {
  await page.goto(await sharedAddress(server, 'Parish', 'st-brigid'))
  await page.getByRole('tab', { name: 'Media' }).click()
  const media = screen(page, 'Media')
  await media.getByRole('button', { name: 'Play' }).first().click()
  await expect(media.locator('iframe')).toHaveCount(1)
  await page.getByRole('tab', { name: 'More' }).click()
  await expect(media.locator('iframe')).toHaveCount(0)
  await press(page, 'Hall bookings')
  await expect(page.getByText('Ask Luis. He knows where the chairs are.')).toBeVisible()
})

test('a shared video opens the category that it lies in', async ({ page, server }) => {
  const connect = await openConnect(page, server)
  await connect.getByRole('tab', { name: 'Video', exact: true }).click()
  await connect.getByRole('tab', { name: 'Discipleship' }).click()
  const shared = page.waitForRequest('**/outside/links')
  await connect.getByRole('button', { name: 'Share' }).first().click()
  await press(page, 'Share with others')
  const { url } = await (await (await shared).response())!.json()

  await page.goto(url)
  const category = screen(page, 'GuidanceMediaDetails')
  await expect(category.getByRole('heading', { name: 'Discipleship' })).toBeVisible()
  await category.getByRole('button', { name: 'Praying when you are tired' }).click()
  await expect(category.getByRole('heading', { name: /^Praying When You/ })).toBeVisible()
})
