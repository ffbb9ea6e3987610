import type { Page } from '@playwright/test'
import { expect, postWith, screen, sharedAddress, test } from './journey'
import { startSignedIn } from './startSignedIn'

const soup = 'Last night we served 143 bowls'

/** Swipes a row with the mouse, to the button behind it. */
const swipe = async (page: Page, text: string) => {
  const { x, y } = (await page.getByText(text).boundingBox())!
  await page.mouse.move(x + 150, y + 30)
  await page.mouse.down()
  await page.mouse.move(x + 100, y + 30, { steps: 4 })
  await page.mouse.move(x + 20, y + 30, { steps: 4 })
  await page.mouse.up()
}

test('a member joins the talk under a post', async ({ page, server }) => {
  const { world } = server
  const post = postWith(server, soup)
  const before = world.comments.filter(({ on }) => on === post._id).length
  await startSignedIn(page, server)
  const card = screen(page, 'Home').getByTestId(`post-${post._id}`)
  await card.getByText(`${before} Comments`).click()

  const comments = screen(page, 'CommentList')
  const box = comments.getByPlaceholder('Add a comment..')
  await box.pressSequentially('The pots shine, @ben')
  await comments.getByRole('button', { name: 'Ben Whitaker @ben_whitaker' }).click()

  // What could not be saved waits in its place.
  await page.route('**/saveComment', route => route.abort(), { times: 1 })
  await comments.getByRole('button', { name: 'Send' }).click()
  await expect(page.getByText('Network request failed')).toBeVisible()
  await expect(box).toHaveValue('')
  await expect(comments.getByText('The pots shine')).toBeInViewport()
  await comments.getByRole('button', { name: 'Try Again' }).click()
  await expect(comments.getByRole('button', { name: 'Try Again' })).toHaveCount(0)
  await expect(comments.getByRole('link', { name: '@ben_whitaker' })).toBeVisible()

  const like = page.getByRole('button', { name: 'Like: Maria Santos' })
  const heart = comments
    .locator('div', { hasText: 'The pots shine' })
    .filter({ has: like })
    .last()
    .locator(like)
  await heart.click()
  await expect(heart).toHaveAttribute('aria-pressed', 'true')
  expect(world.comments.at(-1)).toMatchObject({ comment: 'The pots shine, @ben_whitaker', likes: ['maria'] })

  const other = 'Proud of this kitchen.'
  await swipe(page, other)
  await comments.getByRole('button', { name: 'Report' }).nth(2).click()
  await page.getByRole('button', { name: 'INAPPROPRIATE' }).click()
  await page.getByRole('button', { name: 'CLOSE' }).click()
  await expect(comments.getByText(other)).toHaveCount(0)
  expect(world.reports).toMatchObject([{ by: 'maria', type: 1 }])

  await swipe(page, 'The pots shine')
  await comments.getByRole('button', { name: 'Delete' }).click()
  await expect(comments.getByText('The pots shine')).toHaveCount(0)
  await comments.getByRole('button', { name: 'Go back' }).click()
  await expect(card.getByText(`${before - 1} Comments`)).toBeVisible()
})

test('the way back leads to the same post, at the same place', async ({ page, server }) => {
  const { world } = server
  const [first, second] = [postWith(server, soup), postWith(server, 'Leftover bread')]
  const invitation = 'Come and help @soup_kitchen'
  const say = (comment: string, i: number) =>
    world.comments.push({ _id: `said-${i}`, at: Date.now(), on: first._id, by: 'ruth', comment, likes: [] })
  for (const [i, comment] of ['Amen', 'Amen', 'Amen', 'Amen', 'Amen', 'Amen', invitation].entries())
    say(comment, i)
  await startSignedIn(page, server)
  await page.goto(await sharedAddress(server, 'news', first._id))

  const detail = screen(page, 'FeedDetail')
  const link = detail.getByRole('link', { name: '@soup_kitchen' })
  await expect(detail.getByText(soup)).toBeVisible()
  // A reload would open it again.
  await expect(page).toHaveURL('/')
  await page.mouse.move(195, 400)
  await expect(async () => {
    await page.mouse.wheel(0, 800)
    await expect(link).toBeInViewport({ timeout: 500 })
  }).toPass()
  const top = async () => (await link.boundingBox())?.y ?? 0
  const place = await top()
  await link.click()

  const card = screen(page, 'GroupSection').getByTestId(`post-${second._id}`)
  await card.getByText(/Comments/).click()
  const others = screen(page, 'CommentList')
  await others.getByPlaceholder('Add a comment..').fill('Save me a slice')
  await others.getByRole('button', { name: 'Send' }).click()
  await expect(others.getByText('Save me a slice')).toBeVisible()
  await expect(others.getByText('Amen')).toHaveCount(0)
  await others.getByRole('button', { name: 'Go back' }).click()
  await expect(others).toHaveCount(0)
  await screen(page, 'GroupSection').getByRole('button', { name: 'Go back' }).click()

  await expect(link).toBeInViewport()
  await expect.poll(async () => Math.abs((await top()) - place)).toBeLessThan(3)
  await expect(detail.getByText('Save me a slice')).toHaveCount(0)
  await detail.getByPlaceholder('Add a comment..').fill('See you there')
  await detail.getByRole('button', { name: 'Send' }).click()
  await expect(detail.getByText('See you there')).toBeVisible()
  await expect.poll(() => world.comments.slice(-2).map(({ on }) => on)).toEqual([second._id, first._id])
})

test('a shared post is read without an account', async ({ page, server }) => {
  const post = postWith(server, soup)
  await page.goto(await sharedAddress(server, 'news', post._id))
  const detail = screen(page, 'LinkDetail')
  await expect(detail.getByText('Proud of this kitchen.')).toBeVisible()
  // The opening picture would take the press.
  await page.locator('#launch').waitFor({ state: 'detached' })
  await detail.getByText(/Comments/).click()
  const signIn = screen(page, 'SignIn').last()
  await expect(signIn).toBeVisible()
  await signIn.getByRole('button', { name: 'Go back' }).click()
  await expect(detail.getByText(soup)).toBeInViewport()
})
