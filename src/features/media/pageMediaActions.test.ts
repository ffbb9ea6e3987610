import { networkWithHeader, networkWithHeaderGETMethod } from '../../network/networkManager'
import { AppStore } from '../../store/AppStore'
import { type AppThunk, put } from '../../store/actions'
import { currentNotices } from '../../utils/notices'
import { pageMedia } from './pageMediaActions'

jest.mock('../../network/networkManager')
const { store } = AppStore()

const answer = (reply?: object) => {
  const result = reply ? { result: 1, resultResponse: reply } : { result: 0, resultResponse: null }
  jest.mocked(networkWithHeader).mockResolvedValue(result as any)
  jest.mocked(networkWithHeaderGETMethod).mockResolvedValue(result as any)
}
const first = { skip: 0, limit: 10 }
const later = { skip: 10, limit: 10 }

describe.each([
  {
    kind: 'parish',
    open: put('SELECT_PARISH_FROM_DETAIL', 'page'),
    openOther: put('SELECT_PARISH_FROM_DETAIL', 'other'),
  },
  {
    kind: 'group',
    open: put('GROUP_SELECTED', { group_id: 'page' }),
    openOther: put('GROUP_SELECTED', { group_id: 'other' }),
  },
  {
    kind: 'business',
    open: put('GET_BUSINESS_DETAILS', 'page'),
    openOther: put('GET_BUSINESS_DETAILS', 'other'),
  },
] as const)('the news and videos of a $kind', ({ kind, open, openOther }) => {
  const { slice, actions } = pageMedia[kind]
  const held = () => store.getState()[slice]
  const send = async <Result>(action: AppThunk<Promise<Result>>, reply?: object) => {
    answer(reply)
    return store.dispatch(action)
  }
  const rows = { code: 200, response: { data: [{ _id: 'a' }] } }
  const categories = { categoryFor: kind, categoryForId: 'page' }
  const articles = { categoryId: 'c', categoryForId: 'page' }

  beforeEach(() => {
    store.dispatch(openOther)
    store.dispatch(open)
    store.dispatch(actions.selectedNewsCategory('c', 'page'))
  })

  it('page on and end, also when the last reply holds nothing', async () => {
    await send(actions.getNewsArticleCategoryList({ ...first, ...categories }), rows)
    await send(actions.getNewsArticleCategoryList({ ...later, ...categories }), { code: 225 })
    await send(actions.getNewsArticleList({ ...first, ...articles }), rows)
    await send(actions.getNewsArticleList({ ...later, ...articles }), { code: 225 })
    await send(actions.getVideoCategoryList('page', first), rows)
    await send(actions.getVideoList({ ...first, videoCategory: 'c' }), rows)
    await send(actions.getVideoList({ ...later, videoCategory: 'c' }), { code: 225 })
    expect(held()).toMatchObject({
      newsArticleCategoryList: [{ _id: 'a' }],
      isNewsArticleCategoryListLast: true,
      newsArticleList: [{ _id: 'a' }],
      isNewsArticleListLast: true,
      mediaCategoryList: [{ _id: 'a' }],
      mediaVideoList: [{ _id: 'a' }],
      isMediaListLast: true,
    })
  })

  it('drop what comes for a page or a category that is no longer open', async () => {
    answer(rows)
    const running = [
      store.dispatch(actions.getNewsArticleList({ ...first, ...articles })),
      store.dispatch(actions.getVideoList({ ...first, videoCategory: 'c' })),
    ]
    store.dispatch(actions.selectedNewsCategory('d', 'page'))
    await Promise.all(running)
    const late = [
      store.dispatch(actions.getNewsArticleCategoryList({ ...first, ...categories })),
      store.dispatch(actions.getVideoCategoryList('page', first)),
    ]
    store.dispatch(openOther)
    await Promise.all(late)
    expect(held()).toMatchObject({
      newsArticleList: [],
      mediaVideoList: [],
      newsArticleCategoryList: [],
      mediaCategoryList: [],
    })
  })

  it('keep a row that the server does not delete, and tell why', async () => {
    await send(actions.getNewsArticleList({ ...first, ...articles }), rows)
    const refused = await send(actions.deleteNewsArticle({ id: 'a' }), { code: 403, msg: 'Not yours' })
    expect([refused.outcome, currentNotices().toast]).toEqual(['refused', 'Not yours'])
    expect(held().newsArticleList).toHaveLength(1)
    const deleted = await send(actions.deleteNewsArticle({ id: 'a' }), { code: 200 })
    expect([deleted.outcome, held().newsArticleList]).toEqual(['ok', []])
  })

  it('put a saved video into the list of its own category alone', async () => {
    for (const videoCategory of ['d', 'c'])
      await send(actions.saveMedia({ videoCategory }), {
        code: 200,
        response: { _id: `in-${videoCategory}` },
      })
    expect(held().mediaVideoList).toEqual([{ _id: 'in-c' }])
  })
})
