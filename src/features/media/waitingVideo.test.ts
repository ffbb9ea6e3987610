import { AppStore } from '../../store/AppStore'
import { AppEventBus } from '../../utils/AppEventBus'
import { currentNotices } from '../../utils/notices'
import { saveMediaToRedux, savePost, uploadMediaDispatch, uploadVideoDispatch } from './waitingVideo'

jest.useFakeTimers()
const { dispatch } = AppStore().store
const lake = {
  title: 'The lake',
  videoUrl: 'https://storage.example/lake.mp4',
  imgUrl: 'https://storage.example/lake.jpg',
  videoSelectType: '1' as const,
  size: 9,
}

let sent: [endpoint: string, body: object][] = []
let codes: number[] = []
const wait = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000)

beforeEach(() => {
  sent = []
  codes = []
  global.fetch = jest.fn(async (url, { body }) => {
    sent.push([url.split('/v2/')[1], JSON.parse(body)])
    return { json: async () => ({ code: codes.shift() ?? 200, msg: 'Not here', response: {} }) }
  }) as any
})

test('a post that waited for its video is sent until the server has taken it, with that video', async () => {
  codes = [500]
  dispatch(savePost({ description: 'The lake', postOnType: '' }))
  dispatch(uploadVideoDispatch(lake))
  await wait(19)
  expect(sent).toEqual([])
  dispatch(uploadVideoDispatch({ ...lake, videoUrl: 'https://storage.example/candles.mp4' }))
  await wait(100)
  const post = {
    description: 'The lake',
    postOnType: '',
    isVideoLink: true,
    postedType: 2,
    link: lake.videoUrl,
    videoThumb: lake.imgUrl,
  }
  expect(sent).toEqual([
    ['postData', post],
    ['postData', post],
  ])
})

test('so is what a page keeps of a video', async () => {
  dispatch(saveMediaToRedux({ parish_id: 'st-brigid', videoTitle: 'The lake', videoCategory: 'walks' }))
  dispatch(uploadMediaDispatch(lake))
  AppEventBus.emit('sendSavedMedia')
  await wait(2)
  expect(sent).toMatchObject([['Addparishmedia', { videoTitle: 'The lake', videoUrl: lake.videoUrl }]])
})

test('a post that the server refuses is not sent again, and the member hears why', async () => {
  codes = [403]
  dispatch(savePost({ description: 'The lake' }))
  dispatch(uploadVideoDispatch(lake))
  await wait(21)
  expect(currentNotices().toast).toBe('Not here')
  await wait(100)
  expect(sent).toHaveLength(1)
})

test('nothing is sent once the session has ended', async () => {
  dispatch(savePost({ description: 'The lake' }))
  dispatch(uploadVideoDispatch(lake))
  await wait(1)
  AppEventBus.emit('sessionEnded')
  await wait(100)
  expect(sent).toEqual([])
})
