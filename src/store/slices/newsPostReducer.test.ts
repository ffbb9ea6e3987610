import { rows, testSlice } from '../sliceCases'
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
  [
    'a post goes on waiting when its video has been uploaded',
    { savedPost: { description: 'waits' }, videoExpected: true, progress: 90 },
    ['UPLOAD_VIDEO', video],
    { postMedia: video, videoExpected: false, progress: 0, savedPost: { description: 'waits' } },
  ],
])
