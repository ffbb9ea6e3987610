import type { CommentRecord } from '../../records/CommentRecord'
import { itemCommentMoves } from '../moves/itemComments'
import { pageAdminFields, pageAdminMoves } from '../moves/pageAdminMoves'
import { takeServerCount } from '../moves/reactions'
import { noRows, slice } from '../slice'

const initial = {
  ...pageAdminFields,
  groupFeedCommentList: noRows as CommentRecord[],

  // Kept for the names alone: nothing reads what follows.
  /** Whether more comments may follow: the name says the opposite. */
  isGroupFeedCommentLast: false,
}

const admin = pageAdminMoves()

const comments = itemCommentMoves({
  items: 'newsArticleList',
  list: 'groupFeedCommentList',
  more: 'isGroupFeedCommentLast',
  itemId: 'articleId',
  commentId: 'commentId',
  like: 'status',
})

export const groupSettingsReducer = slice(initial, ({ fix, patchRows }) => ({
  GET_GROUP_NEWS_CATEGORY_LIST: admin.newsCategories,
  IS_GROUP_NEWS_CATEGORY_LIST_LAST: admin.newsCategoriesEnd,
  CREATE_GROUP_NEWS_CATEGORY: admin.addNewsCategory,
  EDIT_GROUP_NEWS_CATEGORY: admin.editNewsCategory,
  DELETE_GROUP_NEWS_CATEGORY: admin.dropNewsCategory,
  SELECTED_GROUP_NEWS_CATEGORY: admin.selectNewsCategory,
  GET_GROUP_NEWS_LIST: admin.articles,
  GET_GROUP_NEWS_LIST_LAST: admin.articlesEnd,
  CREATE_GROUP_NEWS_ARTICLE: admin.addArticle,
  EDIT_GROUP_NEWS_ARTICLE: admin.editArticle,
  DELETE_GROUP_NEWS_ARTICLE: admin.dropArticle,
  GET_GROUP_VIDEO_CATEGORY_LIST: admin.videoCategories,
  DELETE_GROUP_MEDIA_CATEGORY: admin.dropVideoCategory,
  SELECTED_GROUP_MEDIA_CATEGORY: admin.selectVideoCategory,
  GET_GROUP_VIDEO_LIST: admin.videos,
  ADD_GROUP_MEDIA: admin.addVideo,
  DELETE_GROUP_VIDEO: admin.dropVideo,
  GROUP_NEWS_FEED_COMMENT_LIST: comments.list,
  GROUP_NEWS_FEED_COMMENT_LIST_RESET: comments.reset,
  GROUP_NEWS_FEED_POST_COMMENT: comments.add,
  GROUP_NEWS_FEED_COMMENT_LIKE: comments.liked,
  GROUP_NEWS_FEED_DELETE_COMMENT: comments.drop,
  LIKE_GROUP_NEWS_ARTICLE: patchRows('newsArticleList', 'articleId', takeServerCount),
  GROUP_SELECTED: () => initial,
  // The news screens of a business show these lists too.
  GET_BUSINESS_DETAILS: fix({
    newsArticleCategoryList: [],
    isNewsArticleCategoryListLast: false,
    newsArticleList: [],
    isNewsArticleListLast: false,
    selectedCategoryId: '',
    groupFeedCommentList: [],
  }),
}))
