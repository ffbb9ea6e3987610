/*
 * Checks how the media slices react when a page opens, when websites and channels are switched or
 * paged, and when videos are browsed. A case gives testSlice a title, a starting state, one action
 * or a list of them, and the fields expected afterwards, with 'same' where nothing may change. The
 * two suites built with describe.each hold two reducers each to one behaviour by composing the
 * action names from table values. The remaining suites cover what differs between the reducers or
 * belongs to one of them.
 */
import { rows, testSlice } from '../../testing/sliceCases'
import type { ActionType } from '../ActionTypes'
import { mainMediaReducer } from './mainMediaReducer'
import { pageMediaReducer } from './pageMediaReducer'
import { pageMediaTabReducer } from './pageMediaTabReducer'
import { websiteReducer } from './websiteReducer'
import { youtubeReducer } from './youtubeReducer'

describe('a page that opens', () => {
  // The id sits in `response._id`; the source and video reducers must turn it into objectType
  // 'group' and objectId 'g'.
  const group = ['GROUP_DETAIL', { response: { _id: 'g' } }] as [ActionType, unknown]
  // The slices start with a category already loaded, because a slice that was empty from the start
  // would pass without clearing anything.
  const categories = { categories: [{ _id: 'a', categoryId: 'a' }] }
  const empty = { categories: [], objectType: 'group', objectId: 'g' }

  testSlice(websiteReducer, [['empties the websites', categories, group, empty]])
  testSlice(youtubeReducer, [['empties the channels', categories, group, empty]])
  testSlice(pageMediaTabReducer, [['shows its videos first', { index: 1 }, group, { index: 0 }]])
  // Each kind of page carries its id elsewhere: a parish in `parish._id`, a business in `_id` at
  // the top of the payload. The group case also starts with the search term 'lent', which must not
  // survive into the next page.
  testSlice(pageMediaReducer, [
    ['empties the videos', { ...categories, searchTerm: 'lent' }, group, { ...empty, searchTerm: '' }],
    [
      'may be a parish',
      {},
      ['PARISH_DETAIL_VIEW', { parish: { _id: 'p' } }],
      { objectType: 'parish', objectId: 'p' },
    ],
    [
      'or a business',
      {},
      ['SELECTED_BUSINESS_DETAILS', { _id: 'b' }],
      { objectType: 'business', objectId: 'b' },
    ],
  ])
})

describe.each([
  [websiteReducer, 'websites', 'categoriesWithNews', 'PAGE_CATEGORIES', 'WEBSITES', 'WEBSITE'],
  [
    youtubeReducer,
    'channels',
    'categoriesWithChannels',
    'YOUTUBE_CHANNEL_CATEGORIES',
    'YOUTUBE_CHANNEL',
    'YOUTUBE_CHANNEL',
  ],
] as const)('sources %#', (reducer, sources, active, categories, list, one) => {
  // The names are put together at run time, so the cast is needed and the compiler won't notice a
  // misspelt one.
  const type = (text: string) => text as ActionType
  // Ids are the category id plus the position: category('a', true) holds one source, a0, which is
  // switched on.
  const category = (categoryId: string, ...states: boolean[]) => ({
    categoryId,
    [sources]: states.map((isActive, i) => ({ _id: `${categoryId}${i}`, isActive })),
  })
  // One category with an active source, one with an inactive source, and one without the source
  // list at all, which the reducer has to cope with.
  const arrived = [category('a', true), category('b', false), { categoryId: 'c' }]
  const load = [type(`GET_${categories}`), arrived] as [ActionType, unknown]

  // The switching case runs in this order: loading lists category a as active, SET selects a, and
  // the update flips a0 to off, so a drops out. Selecting b then shows b0, and its update flips it
  // on, which leaves b as the one active category. The paging cases differ in `skip`: with skip
  // 10, rows 10 and 11 follow the ten held rows and make twelve; with empty params the two new
  // rows are all that remains.
  testSlice<any>(reducer, [
    [
      'categories with a source switched on are told apart',
      {},
      load,
      { categories: arrived, [active]: [{ categoryId: 'a' }] },
    ],
    [
      'switching the last source off and another one on changes them at once',
      { [`${sources}ListEndReached`]: true },
      [
        load,
        [type(`SET_${list}`), 'a'],
        [type(`UPDATE_${one}_STATUS`), 'a0'],
        [type(`SET_${list}`), 'b'],
        [type(`UPDATE_${one}_STATUS`), 'b0'],
      ],
      {
        [active]: [{ categoryId: 'b' }],
        categories: [category('a', false), category('b', true), { categoryId: 'c' }],
        [sources]: [{ _id: 'b0', isActive: true }],
        [`${sources}ListEndReached`]: false,
      },
    ],
    ['an unknown category is not selected', {}, [type(`SET_${list}`), 'z'], 'same'],
    [
      'a later page is appended',
      { [sources]: rows(10) },
      [type(`GET_${list}`), { response: rows(2, 10), params: { skip: 10 } }],
      { [sources]: rows(12) },
    ],
    [
      'a request without a place in the list replaces it',
      { [sources]: rows(10) },
      [type(`GET_${list}`), { response: rows(2), params: {} }],
      { [sources]: rows(2) },
    ],
  ])
})

describe('channels', () => {
  // SET_YOUTUBE_CHANNEL comes last on purpose: it takes the channels from category a again, so the
  // result shows that the category's own copy was changed along with the visible list. Channels 0
  // and 1 become 1 and v, and the payload's `videoUrl` ends up as `youtubeChannelUrl`.
  testSlice(youtubeReducer, [
    [
      'that are added or deleted are so in their category too',
      { categoryId: 'a', categories: [{ categoryId: 'a', channels: rows(2) }], channels: rows(2) },
      [
        ['ADD_YOUTUBE_VIDEO', { _id: 'v', videoUrl: 'https://youtu.be/abcde', isActive: true, skip: 1 }],
        ['DELETE_YOUTUBE_CHANNEL', { id: '0' }],
        ['SET_YOUTUBE_CHANNEL', 'a'],
      ],
      {
        channels: [{ _id: '1' }, { _id: 'v', youtubeChannelUrl: 'https://youtu.be/abcde' }],
        categoriesWithChannels: [{ categoryId: 'a' }],
      },
    ],
    [
      'start anew with a video category of a parish',
      { channels: rows(2), channelsListEndReached: true },
      ['SELECTED_PARISH_MEDIA_CATEGORY', { id: 'c', categoryForId: 'p' }],
      { categoryId: 'c', objectType: 'parish', objectId: 'p', channels: [], channelsListEndReached: false },
    ],
  ])
})

describe.each([
  ['MAIN', mainMediaReducer],
  ['PAGE', pageMediaReducer],
] as const)('videos of the %s browser', (kind, reducer) => {
  // Puts the browser's kind into the name: GET_KIND_MEDIA_CATEGORIES becomes
  // GET_MAIN_MEDIA_CATEGORIES for the first table row.
  const type = (text: string) => text.replace('KIND', kind) as ActionType

  // Selecting a category passes its place in the list, not its id; with rows(3), place 2 happens
  // to hold id '2'. In the refresh case the end was reported first, yet ten fresh rows from skip 0
  // replace the twelve held ones and clear the end flag, so that paging can resume.
  // VIDEO_FEED_LIKE_POST has no kind in its name, so both browsers must answer to the same action.
  testSlice<any>(reducer, [
    [
      'the first category is selected at once',
      {},
      [type('GET_KIND_MEDIA_CATEGORIES'), rows(3)],
      { categories: rows(3), selectedCategory: '0', selectedCategoryIndex: 0 },
    ],
    [
      'there may be none',
      { selectedCategory: 'old' },
      [type('GET_KIND_MEDIA_CATEGORIES'), []],
      { selectedCategory: null },
    ],
    [
      'another category starts without videos',
      { categories: rows(3), videos: rows(5), isLastVideosPage: true },
      [type('SELECT_KIND_MEDIA_CATEGORY'), 2],
      { selectedCategory: '2', videos: [], isLastVideosPage: false },
    ],
    [
      'a refresh after the end goes on',
      { videos: rows(12) },
      [
        [type('KIND_MEDIA_VIDEOS_LAST'), { skip: 20 }],
        [type('GET_KIND_MEDIA_VIDEOS'), { skip: 0, data: rows(10) }],
      ],
      { videos: rows(10), isLastVideosPage: false },
    ],
    [
      'the server counts the reactions',
      { videos: rows(2) },
      ['VIDEO_FEED_LIKE_POST', { _id: '1', likeCount: 3, likeStatus: true, videoTitle: 'other' }],
      { videos: [{ _id: '0' }, { _id: '1', likeCount: 3, likeStatus: true }] },
    ],
  ])
})
