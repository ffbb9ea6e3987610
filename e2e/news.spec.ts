import { expect, press, screen, sharedAddress, test } from './journey'
import { startSignedIn } from './startSignedIn'

test('a member finds news by category, likes them, has a say and reads on', async ({ page, server }) => {
  await startSignedIn(page, server)
  await screen(page, 'LandingPage').getByRole('button', { name: 'News', exact: true }).click()
  const news = screen(page, 'NewsfeedNews')
  await news.getByRole('tab', { name: 'Parish life' }).click()
  const item = news.getByTestId('news-news-ramp')
  await item.scrollIntoViewIfNeeded()
  await expect(
    item.getByText('Three steps keep more people out than any sermon.', { exact: true }),
  ).toBeVisible()

  const like = item.getByRole('button', { name: /^(\d+ Likes|Like)\b/ })
  const wasLiked = (await like.getAttribute('aria-pressed')) === 'true'
  await like.click()
  await expect(like).toHaveAttribute('aria-pressed', String(!wasLiked))
  const { reactions } = server.world.articles.find(({ _id }) => _id === 'news-ramp')!
  await expect.poll(() => reactions.some(({ by }) => by === 'maria')).toBe(!wasLiked)

  await item.getByRole('button', { name: '0 Comments' }).click()
  const comments = screen(page, 'CommentList')
  await comments.getByRole('textbox').fill('Ours has one since May')
  await comments.getByRole('button', { name: 'Send' }).click()
  await expect(comments.getByText('Ours has one since May')).toBeVisible()
  await comments.getByRole('button', { name: 'Go Back' }).click()
  await expect(item.getByRole('button', { name: '1 Comments' })).toBeVisible()

  await item.getByRole('button', { name: 'Share', exact: true }).click()
  await press(page, 'Share on your wall')
  await expect(item.getByText('1 Share', { exact: true })).toBeVisible()

  for (const link of ['Why every chapel needs a ramp', 'Light & Lead']) {
    const opening = page.waitForEvent('popup')
    await item.getByRole('link', { name: link }).first().click()
    await expect((await opening).getByText(link).first()).toBeVisible()
  }
})

test('a visitor of a shared parish reads its news', async ({ page, server }) => {
  await page.goto(await sharedAddress(server, 'Parish', 'st-brigid'))
  await page.getByRole('tab', { name: 'Media' }).click()
  const media = screen(page, 'Media')
  await media.getByRole('tab', { name: 'News', exact: true }).click()
  await expect(media.getByRole('link', { name: 'The bells ring again' })).toBeVisible()
  await media.getByRole('tab', { name: 'Travel' }).click()
  await expect(media.getByRole('link', { name: 'The bells ring again' })).toHaveCount(0)
  const opening = page.waitForEvent('popup')
  await media.getByRole('link', { name: 'A path along the river, with benches' }).click()
  const article = await opening
  await expect(article.getByText('A path along the river, with benches').first()).toBeVisible()
})
