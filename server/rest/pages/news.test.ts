import { ask, expectCodes, expectRefusals } from '../cases'

const page = { pageType: 'group', pageForId: 'soup-kitchen' }
const news = async (more: object = {}) =>
  (await ask('POST /pageNewsFeed', { ...page, limit: 100, ...more })).response.data as Record<
    string,
    string
  >[]

test('a page shows its own news and those of the sites that it lets in', async () => {
  const { response: categories } = await ask('POST /getCategoryList', page)
  const travel = categories.find(({ categoryName }: { categoryName: string }) => categoryName === 'Travel')
  const [site] = travel.websites
  const count = async () => (await news({ categoryId: travel.categoryId })).length
  const before = await count()
  const turn = {
    websiteId: site._id,
    categoryId: travel.categoryId,
    pageFor: 'group',
    pageForId: 'soup-kitchen',
  }
  await expectCodes([
    ['ruth', 'POST /disableAndEnableWebsit', { ...turn, action: 'disable' }, 403],
    ['maria', 'POST /disableAndEnableWebsit', { ...turn, action: 'disable' }, 200],
  ])
  expect(await count()).toBeLessThan(before)
  await ask('POST /disableAndEnableWebsit', { ...turn, action: 'enable' }, 'maria')
  expect(await count()).toBe(before)

  expect(await news({ search: 'silence', categoryId: 'kitchen-reading' })).toEqual([
    expect.objectContaining({ publisher: 'Soup Kitchen Helpers', tagType: 'group', tag: 'soup-kitchen' }),
  ])
  await expectCodes([['', 'POST /pageNewsFeed', { pageType: 'group', pageForId: 'night-shift' }, 403]])
  await expectRefusals([
    ['POST /pageNewsFeed', { pageType: 'user', pageForId: 'maria' }, 'pageType'],
    ['POST /disableAndEnableWebsit', { ...turn, action: 'off' }, 'action'],
  ])
})
