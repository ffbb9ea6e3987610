import AsyncStorage from '@react-native-async-storage/async-storage'
import { networkWithHeader } from '../../../network/networkManager'
import { AppStore } from '../../../store/AppStore'
import { blocksOf } from './Explore'
import { explorePages } from './explorePages'

jest.mock('../../../network/networkManager')
const { store } = AppStore()
const block = (page: number) => Array.from({ length: 9 }, (_, i) => ({ _id: `${page}-${i}` }))
const held = () => store.getState().exploreReducer.exploreVideosAndImages.filter((_, i) => i % 9 === 0)

/** A server with so many pages of one block each. The last block of page 2 is not whole. */
const serve = (pages: number) => {
  const asked: unknown[] = []
  jest.mocked(networkWithHeader).mockImplementation(async (_url, body) => {
    const { page } = body as { page: string | number | null }
    asked.push(page)
    const number = Number(page) || 1
    const response = number > pages ? [] : number === 2 ? [...block(2), { _id: 'rest' }] : block(number)
    return { result: 1, resultResponse: { code: response.length ? 200 : 225, response } } as any
  })
  return asked
}

it.each([
  { kept: null, pages: 3, asks: [null, 2, 3, 4], shows: ['1-0', '2-0', '3-0'] },
  { kept: '2', pages: 3, asks: ['2', 3, 4, 1], shows: ['2-0', '3-0', '1-0'] },
  { kept: '9', pages: 2, asks: ['9', 1, 2, 3], shows: ['1-0', '2-0'] },
])('with page $kept kept from the last visit, all $pages pages are shown once', async visit => {
  if (visit.kept) await AsyncStorage.setItem('mostPopularCurrentPage', visit.kept)
  else await AsyncStorage.removeItem('mostPopularCurrentPage')
  const asked = serve(visit.pages)
  const load = explorePages()
  let outcome = 'ok'
  for (let skip = 0; outcome === 'ok'; skip++)
    outcome = (await store.dispatch(load({ skip, limit: 1 }))).outcome
  expect(asked).toEqual(visit.asks)
  expect(held().map(({ _id }) => _id)).toEqual(visit.shows)

  await store.dispatch(load({ skip: 0, limit: 1 }))
  expect(held().map(({ _id }) => _id)).toEqual(['1-0'])
})

test('films keep their places when a picture has gone, and each post shows once', () => {
  const posts = [1, 2, 3].flatMap(page =>
    block(page).map((post, i) => ({ ...post, link: i ? '' : 'film.mp4' })),
  )
  // The order has changed between two pages.
  posts.splice(18, 0, posts[0], posts[1])
  const blocks = blocksOf(posts.filter(({ _id }) => _id !== '1-4') as Parameters<typeof blocksOf>[0])
  expect(blocks.map(({ _id }) => _id)).toEqual(['1-0', '2-0', '3-0'])
  expect(blocks[0].posts.at(-1)?._id).toBe('2-1')
  expect(blocks[2].posts.at(-1)?._id).toBe('3-8')
  expect(blocks.flatMap(({ posts }) => posts)).toHaveLength(26)
})
