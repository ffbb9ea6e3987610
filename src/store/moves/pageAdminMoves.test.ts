import { rows, testSlice } from '../../testing/sliceCases'
import type { ActionType } from '../ActionTypes'
import { businessSettingReducer } from '../slices/businessSettingReducer'
import { groupSettingsReducer } from '../slices/groupSettingsReducer'
import { parishSettingsReducer } from '../slices/parishSettingsReducer'

describe.each([
  ['GROUP', groupSettingsReducer, 'publisherName'],
  ['PARISH', parishSettingsReducer, 'publisher'],
  ['BUSINESS', businessSettingReducer, 'publisherName'],
] as const)('%s news and videos', (kind, reducer, publisher) => {
  const type = (text: string) => text.replace('PAGE', kind) as ActionType
  const news = { newsArticleList: rows(2), mediaVideoList: rows(3) }
  const category = { id: 'c', categoryForId: 'page' }

  testSlice<any>(reducer, [
    [
      'categories that were refreshed after their end go on',
      { isNewsArticleCategoryListLast: true, newsArticleCategoryList: rows(12) },
      [type('GET_PAGE_NEWS_CATEGORY_LIST'), { response: { data: rows(10) }, skip: 0 }],
      { isNewsArticleCategoryListLast: false, newsArticleCategoryList: rows(10) },
    ],
    [
      'a category is created, renamed and deleted',
      { newsArticleCategoryList: rows(1) },
      [
        [type('CREATE_PAGE_NEWS_CATEGORY'), { _id: 'c', categoryName: 'Yuoth', categoryFor: 'page' }],
        [type('EDIT_PAGE_NEWS_CATEGORY'), { _id: 'c', categoryName: 'Youth' }],
        [type('DELETE_PAGE_NEWS_CATEGORY'), '0'],
      ],
      { newsArticleCategoryList: [{ _id: 'c', categoryName: 'Youth', categoryFor: 'page' }] },
    ],
    [
      'another news category starts without articles',
      news,
      [type('SELECTED_PAGE_NEWS_CATEGORY'), category],
      { selectedCategoryId: 'c', categoryForId: 'page', newsArticleList: [], mediaVideoList: rows(3) },
    ],
    [
      'another video category starts without videos',
      news,
      [type('SELECTED_PAGE_MEDIA_CATEGORY'), category],
      { selectedCategoryId: 'c', categoryForId: 'page', newsArticleList: rows(2), mediaVideoList: [] },
    ],
    [
      'the end of the articles keeps them',
      news,
      [type('GET_PAGE_NEWS_LIST_LAST'), 20],
      { newsArticleList: rows(2), isNewsArticleListLast: true },
    ],
    [
      'a category without articles empties them',
      news,
      [type('GET_PAGE_NEWS_LIST_LAST'), 0],
      { newsArticleList: [], isNewsArticleListLast: true },
    ],
    [
      'an edited article keeps what the form does not show',
      { newsArticleList: [{ _id: '0', likeCount: 4, newsTitle: 'Old' }, { _id: '1' }] },
      [type('EDIT_PAGE_NEWS_ARTICLE'), { _id: '0', newsTitle: 'New', [publisher]: 'Ann', likeCount: 0 }],
      { newsArticleList: [{ likeCount: 4, newsTitle: 'New', [publisher]: 'Ann' }, { _id: '1' }] },
    ],
    [
      'a saved video takes its old place, a new one the last',
      { mediaVideoList: rows(2) },
      [
        [type('ADD_PAGE_MEDIA'), { _id: '0', videoTitle: 'Edited' }],
        [type('ADD_PAGE_MEDIA'), { _id: 'new' }],
      ],
      { mediaVideoList: [{ _id: '0', videoTitle: 'Edited' }, { _id: '1' }, { _id: 'new' }] },
    ],
    [
      'a page of videos that is not full is the last',
      {},
      [
        [type('GET_PAGE_VIDEO_LIST'), { data: rows(10), skip: 0, limit: 10 }],
        [type('GET_PAGE_VIDEO_LIST'), { data: rows(2, 10), skip: 10, limit: 10 }],
      ],
      { mediaVideoList: rows(12), isMediaListLast: true },
    ],
  ])
})

describe('articles of a group', () => {
  const article = { _id: 'a', commentArray: rows(2), commentCount: 2 }

  testSlice(groupSettingsReducer, [
    [
      'a comment is liked in the article and in the open list',
      { newsArticleList: [article], groupFeedCommentList: rows(2) },
      ['GROUP_NEWS_FEED_COMMENT_LIKE', { feedId: 'a', commentId: '1', status: true }],
      {
        newsArticleList: [{ commentArray: [{ _id: '0' }, { _id: '1', likeStatus: true }] }],
        groupFeedCommentList: [{ _id: '0' }, { _id: '1', likeStatus: true }],
      },
    ],
    [
      'deleting a comment of other news changes nothing here',
      { newsArticleList: [article], groupFeedCommentList: rows(2) },
      ['RSS_NEWS_FEED_DELETE_COMMENT', { feedId: 'a', id: '1' }],
      'same',
    ],
    [
      'a business that opens takes the news away, not the videos',
      { newsArticleCategoryList: rows(1), groupFeedCommentList: rows(1), mediaCategoryList: rows(1) },
      ['GET_BUSINESS_DETAILS', 'b'],
      { newsArticleCategoryList: [], groupFeedCommentList: [], mediaCategoryList: rows(1) },
    ],
  ])
})

describe('articles of a parish', () => {
  testSlice(parishSettingsReducer, [
    [
      'another kind of reaction does not count again',
      { newsArticleList: [{ _id: 'a', likeCount: 1 }] },
      [
        ['LIKE_PARISH_NEWS_ARTICLE', { articleId: 'a', emojiType: 1 }],
        ['LIKE_PARISH_NEWS_ARTICLE', { articleId: 'a', emojiType: 3 }],
      ],
      { newsArticleList: [{ likeCount: 2, emojiType: 3, likeStatus: true }] },
    ],
    [
      'stay while the same parish is opened again',
      { parishId: 'p', newsArticleList: rows(1) },
      ['SELECT_PARISH_FROM_DETAIL', 'p'],
      'same',
    ],
    [
      'never stand under another parish',
      { parishId: 'p', newsArticleList: rows(1), selectedCategoryId: 'c' },
      ['SELECT_PARISH_FROM_DETAIL', 'q'],
      { newsArticleList: [], selectedCategoryId: '' },
    ],
  ])
})
