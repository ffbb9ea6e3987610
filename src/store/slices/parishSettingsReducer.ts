/*
 * Holds what an admin edits for one parish: news categories, articles, video categories and
 * videos. Nearly all cases come ready-made from pageAdminMoves and are bound here to the parish
 * action names; liking an article and changing the parish are written out.
 */
import { plus } from '../moves/fields'
import { pageAdminFields, pageAdminMoves } from '../moves/pageAdminMoves'
import { slice } from '../slice'

const initial = { ...pageAdminFields, parishId: '' }

const admin = pageAdminMoves('publisher')

/**
 * A like raises the count once: an article with 4 likes goes to 5 and gets likeStatus true, so a
 * second like with another emoji changes emojiType and stays at 5. Selecting the parish already
 * held returns the same state and keeps its lists, while another id starts again from the initial
 * ones.
 */
export const parishSettingsReducer = slice(initial, ({ patchRows }) => ({
  GET_PARISH_NEWS_CATEGORY_LIST: admin.newsCategories,
  IS_PARISH_NEWS_CATEGORY_LIST_LAST: admin.newsCategoriesEnd,
  CREATE_PARISH_NEWS_CATEGORY: admin.addNewsCategory,
  EDIT_PARISH_NEWS_CATEGORY: admin.editNewsCategory,
  DELETE_PARISH_NEWS_CATEGORY: admin.dropNewsCategory,
  SELECTED_PARISH_NEWS_CATEGORY: admin.selectNewsCategory,
  GET_PARISH_NEWS_LIST: admin.articles,
  GET_PARISH_NEWS_LIST_LAST: admin.articlesEnd,
  CREATE_PARISH_NEWS_ARTICLE: admin.addArticle,
  EDIT_PARISH_NEWS_ARTICLE: admin.editArticle,
  DELETE_PARISH_NEWS_ARTICLE: admin.dropArticle,
  GET_PARISH_VIDEO_CATEGORY_LIST: admin.videoCategories,
  DELETE_PARISH_MEDIA_CATEGORY: admin.dropVideoCategory,
  SELECTED_PARISH_MEDIA_CATEGORY: admin.selectVideoCategory,
  GET_PARISH_VIDEO_LIST: admin.videos,
  ADD_PARISH_MEDIA: admin.addVideo,
  DELETE_PARISH_VIDEO: admin.dropVideo,
  LIKE_PARISH_NEWS_ARTICLE: patchRows('newsArticleList', 'articleId', (article, { emojiType }) => ({
    likeCount: article.status || article.likeStatus ? article.likeCount : plus(article.likeCount, 1),
    emojiType,
    likeStatus: true,
  })),
  // An admin of two parishes must not edit the lists of the first under the second.
  SELECT_PARISH_FROM_DETAIL: (state, parishId) =>
    state.parishId === parishId ? state : { ...initial, parishId },
}))
