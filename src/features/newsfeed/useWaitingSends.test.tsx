import { act, renderHook } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { AppStore } from '../../store/AppStore'
import { put } from '../../store/actions'
import { useWaitingSends } from './useWaitingSends'

jest.useFakeTimers()
const { store } = AppStore()
const video = { videoUrl: 'https://storage.example/lake.mp4', imgUrl: 'https://storage.example/lake.jpg' }

const sent: any[] = []
let codes: number[] = []
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000))

beforeEach(() => {
  sent.length = 0
  global.fetch = jest.fn(async (url, { body }) => {
    sent.push([url.split('/v2/')[1], JSON.parse(body)])
    return { json: async () => ({ code: codes.shift() ?? 200, response: {} }) }
  }) as any
})

const start = () =>
  renderHook(useWaitingSends, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> })

test('a post that waited for its video is sent until the server has taken it, and then no more', async () => {
  codes = [500]
  start()
  store.dispatch(put('SAVE_POST', { description: 'The lake', postOnType: '' }))
  store.dispatch(put('UPLOAD_VIDEO', video))
  await wait(19)
  expect(sent).toEqual([])
  await wait(2)
  const post = {
    description: 'The lake',
    postOnType: '',
    isVideoLink: true,
    postedType: 2,
    link: video.videoUrl,
    videoThumb: video.imgUrl,
  }
  expect(sent).toEqual([['postData', post]])
  await wait(100)
  expect(sent).toEqual([
    ['postData', post],
    ['postData', post],
  ])
})

test('a post keeps the video it waited for when another one follows', async () => {
  start()
  store.dispatch(put('SAVE_POST', { description: 'The lake' }))
  store.dispatch(put('UPLOAD_VIDEO', video))
  await wait(10)
  store.dispatch(put('UPLOAD_VIDEO', { videoUrl: 'https://storage.example/candles.mp4' }))
  await wait(100)
  expect(sent.map(([, { link }]) => link)).toEqual([video.videoUrl])
})

test('nothing is sent once the member has gone', async () => {
  const { unmount } = start()
  store.dispatch(put('SAVE_POST', { description: 'The lake' }))
  store.dispatch(put('UPLOAD_VIDEO', video))
  await wait(1)
  unmount()
  await wait(100)
  expect(sent).toEqual([])
})
