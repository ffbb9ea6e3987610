import type { Locator, Page } from '@playwright/test'
import { expect, holdBack, placeAtRest, postWith, press, screen, test } from './journey'
import { startSignedIn } from './startSignedIn'

/**
 * A finger on the page. Its times are given, so that a busy machine does not slow it down. The page would take any from
 * before it was opened for the same one.
 */
const fingerOn = async (page: Page) => {
  const session = await page.context().newCDPSession(page)
  let now = Date.now() / 1000
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', place?: number[], timestamp?: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: place ? [{ x: place[0], y: place[1] }] : [],
      timestamp,
    })
  const tap = async (place: number[], after: number) => {
    now += after
    await touch('touchStart', place, now)
    await touch('touchEnd', undefined, now)
  }
  return { touch, tap }
}

const middleOf = async (thing: Locator) => {
  const [x, y] = await placeAtRest(thing)
  const { width, height } = (await thing.boundingBox())!
  return [x + width / 2, y + height / 2]
}

test('a double tap presses nothing that it has just changed or brought to light', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  const { tap } = await fingerOn(page)
  const twice = async (thing: Locator, becomes: Locator) => {
    const place = await middleOf(thing)
    await tap(place, 2)
    await expect(becomes).toBeVisible()
    await tap(place, 0.2)
  }
  const home = screen(page, 'Home')
  const post = home.getByTestId(`post-${postWith(server, 'First loaves are out!')._id}`)
  const liked = post.getByRole('button', { name: /^9 Likes/, pressed: true })
  await twice(post.getByRole('button', { name: '8 Likes' }), liked)

  const comments = screen(page, 'CommentList')
  await twice(post.getByText('3 Comments'), comments)
  await twice(comments.getByRole('button', { name: 'Go back' }), home)
  await expect(comments).toHaveCount(0)
  await expect(liked).toBeVisible()
  await expect(page.getByRole('button', { name: 'My Personal Profile' })).toHaveCount(0)
})

test('held down, the heart offers all reactions, until one is given or the finger taps beside them', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  const { touch, tap } = await fingerOn(page)
  const post = screen(page, 'Home').getByTestId(`post-${postWith(server, 'First loaves are out!')._id}`)
  const heart = await middleOf(post.getByRole('button', { name: '8 Likes' }))
  const pray = page.getByRole('button', { name: 'Pray', exact: true })
  const hold = async () => {
    await touch('touchStart', heart)
    await expect(pray).toBeVisible()
  }
  await hold()
  await touch('touchEnd')
  const place = await middleOf(pray)
  await tap([300, 300], 1)
  await expect(pray).toHaveCount(0)

  await hold()
  await touch('touchMove', [heart[0] + 20, heart[1] - 10])
  await touch('touchMove', place)
  await touch('touchEnd')
  await expect(post.getByRole('button', { name: '9 Likes, Pray', pressed: true })).toBeVisible()
})

test('what has been found can be pressed while more is found below it', async ({ page, server }) => {
  await startSignedIn(page, server)
  const { tap } = await fingerOn(page)
  const findMore = await holdBack(page, '**/globalSearch', ({ type }) => type === 'groups')
  await press(page, 'Search')
  const search = screen(page, 'Search')
  await search.getByRole('textbox', { name: 'Search' }).fill('st')
  const place = await middleOf(search.getByText('Grace Lindqvist'))
  findMore()
  await expect(search.getByText('St. Brigid Choir')).toBeAttached()
  await tap(place, 2)
  await expect(screen(page, 'UserProfile')).toBeVisible()
})
