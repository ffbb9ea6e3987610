import { after, rows, testSlice } from '../../testing/sliceCases'
import { AppEventBus } from '../../utils/AppEventBus'
import { newsPostReducer } from './newsPostReducer'

const video = { videoUrl: 'https://files.example/v.mp4' }

testSlice(newsPostReducer, [
  [
    'given targets leave no choice',
    {},
    ['SELECT_POST_TYPE', { postType: 'Groups', selectedEntities: rows(1) }],
    { postType: 'Groups', selectedEntities: rows(1), allowSelection: false },
  ],
  [
    'no targets leave it open',
    { selectedEntities: rows(1), allowSelection: false },
    ['SELECT_POST_TYPE', { postType: 'My wall' }],
    { selectedEntities: [], allowSelection: true },
  ],
  [
    'a sent post keeps its targets, and whatever another one waits for',
    { postType: 'Groups', selectedEntities: rows(1), savedPost: { description: 'x' }, videoExpected: true },
    ['SEND_POST', { code: 200 }],
    { postType: 'Groups', selectedEntities: rows(1), savedPost: { description: 'x' }, videoExpected: true },
  ],
  [
    'an upload begins without the video of the one before',
    { postMedia: video },
    ['UPLOADING_VIDEO', 'upload-2'],
    { postMedia: {}, videoExpected: true },
  ],
])

it.each([
  ['UPLOAD_VIDEO', { description: 'waits' }, 1],
  ['UPLOAD_VIDEO', null, 0],
  ['UPLOAD_MEDIA', { description: 'waits' }, 0],
] as const)('after %s, tells of a waiting post (%j) %i times', async (type, savedPost, times) => {
  const heard = jest.fn()
  const handle = AppEventBus.addEventListener('sendSavedPost', heard)
  const state = after(newsPostReducer, { savedPost, videoExpected: true, progress: 90 }, [type, video])
  await Promise.resolve()
  AppEventBus.removeEventListener(handle)
  expect(heard).toHaveBeenCalledTimes(times)
  expect(state).toMatchObject({ postMedia: video, videoExpected: false, progress: 0, savedPost })
})
