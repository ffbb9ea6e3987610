import { itemComments } from '../itemComments'
import { pageAdminCases, pageAdminFields } from '../pageAdminCases'
import { takeServerCount } from '../reactions'
import { noRows, slice } from '../slice'

const initial = {
  ...pageAdminFields,
  groupFeedCommentList: noRows,
  /** Whether more comments may follow: the name says the opposite. */
  isGroupFeedCommentLast: false,
}

export const groupSettingsReducer = slice(initial, ({ fix, patchRows }) => ({
  ...pageAdminCases('GROUP'),
  ...itemComments({
    prefix: 'GROUP',
    items: 'newsArticleList',
    list: 'groupFeedCommentList',
    more: 'isGroupFeedCommentLast',
    itemId: 'articleId',
    commentId: 'commentId',
    like: 'status',
  }),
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
