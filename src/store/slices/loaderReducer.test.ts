import { after, type Step, testSlice } from '../../testing/sliceCases'
import { put } from '../actions'
import { loaderReducer } from './loaderReducer'

it('holds the addresses of running requests', () => {
  let state = after(loaderReducer, {})
  const load = (isShow: boolean, url: string) => {
    state = loaderReducer(state, { ...put('SHOW_LOADER', url), isShow })
    return [state.isShow, ...state.apisLoading]
  }
  expect(load(true, '/a')).toEqual([true, '/a'])
  expect(load(true, '/b')).toEqual([true, '/a', '/b'])
  expect(load(true, '/a')).toEqual([true, '/a', '/b', '/a'])
  expect(load(false, '/a')).toEqual([false, '/b'])
})

it('lets one video play at a time', () => {
  const [first, second, youtube] = [jest.fn(), jest.fn(), jest.fn()]
  const start = (id: string, videoInstance: unknown): Step => [
    'CURRENT_VIDEO_PLAY_LIST',
    { id, videoInstance },
  ]
  const playing = after(
    loaderReducer,
    {},
    ['START_VIDEO_PLAY', { id: 'y', videoInstance: youtube }],
    start('1', first),
    start('1', first),
  )
  expect(first).not.toHaveBeenCalled()

  const next = after(loaderReducer, playing, start('2', second), ['STOP_VIDEO_PLAY', ''])
  expect(first).toHaveBeenCalled()
  expect(second).not.toHaveBeenCalled()
  expect(youtube).toHaveBeenCalledTimes(1)
  expect(next).toMatchObject({ isYoutubePlayerStart: true, youtubeInstance: null })

  // A screen that loses focus stops them all; nothing of them is held any longer.
  expect(after(loaderReducer, next, start('', null)).currentlyVideoPlayList).toEqual([])
  expect(second).toHaveBeenCalledTimes(1)
})

const [old, read] = [{ _id: '1' }, { _id: '1', readStatus: 1 }]

testSlice(loaderReducer, [
  [
    'a first page of notifications replaces the list',
    { notificationList: [old] },
    ['GET_NOTIFICATION', { pg: 0, data: [], isNotificationListLast: true }],
    { notificationList: [], isNotificationListLast: true },
  ],
  [
    'a later page is appended',
    { notificationList: [old] },
    ['GET_NOTIFICATION', { pg: 10, data: [{ _id: '2' }], isNotificationListLast: false }],
    { notificationList: [old, { _id: '2' }], isNotificationListLast: false },
  ],
  [
    'a notification is read',
    { notificationList: [old, { _id: '2' }] },
    ['SET_NOTIFICATION', '1'],
    { notificationList: [read, { _id: '2' }] },
  ],
  [
    'the list is cleared',
    { notificationList: [old], totalNotificationCount: 3 },
    ['CLEAR_NOTIFICATION'],
    { notificationList: [], totalNotificationCount: 0 },
  ],
  [
    'the upload configuration',
    {},
    [
      'GET_S3_CONFIGURATION',
      { keyPrefix: 'up/', BUCKET_NAME: 'b', ACCESS_KEY_ID: 'a', SECRET_ACCESS_KEY: 's' },
    ],
    {
      s3ConfigObj: {
        keyPrefix: 'up/',
        bucket: 'b',
        accessKey: 'a',
        secretKey: 's',
        successActionStatus: 201,
      },
    },
  ],
])
