import { pageAdminCases, pageAdminFields } from '../pageAdminCases'
import { plus } from '../records'
import { slice } from '../slice'

const initial = { ...pageAdminFields, parishId: '' }

export const parishSettingsReducer = slice(initial, ({ patchRows }) => ({
  ...pageAdminCases('PARISH', 'publisher'),
  LIKE_PARISH_NEWS_ARTICLE: patchRows('newsArticleList', 'articleId', (article, { emojiType }) => ({
    likeCount: article.status || article.likeStatus ? article.likeCount : plus(article.likeCount, 1),
    emojiType,
    likeStatus: true,
  })),
  // An admin of two parishes must not edit the lists of the first under the second.
  SELECT_PARISH_FROM_DETAIL: (state, parishId) =>
    state.parishId === parishId ? state : { ...initial, parishId },
}))
