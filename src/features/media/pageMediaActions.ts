import { Strings } from '../../localization/Strings'
import type { ApiKey } from '../../network/ApiEndpoints'
import { openIdOf } from '../../network/openPage'
import { type Request, request, silent, toastMessage } from '../../network/request'
import type { MediaCategory, MediaVideo } from '../../records/MediaRecord'
import type { NewsArticle, NewsArticleCategory } from '../../records/NewsRecord'
import type { MediaPageKind } from '../../records/pageKinds'
import { put } from '../../store/actions'
import type { AppAction, ReplyPage, RowPage } from '../../store/Payloads'
import type { RootState } from '../../store/reducers'
import { AppEventBus } from '../../utils/AppEventBus'
import { toast } from '../../utils/notices'
import {
  groupNewsFeedComment,
  groupNewsFeedCommentDelete,
  groupNewsFeedCommentLike,
  groupNewsFeedCommentList,
} from '../posts/comments/ArticleActions'

/** What is named after each kind of page: its slice of the store, the event of a changed category, and the actions. */
const tables = {
  parish: {
    slice: 'parishSettingsReducer',
    saveMedia: 'Addparishmedia',
    changed: 'reloadParishVideoList',
    categories: 'GET_PARISH_NEWS_CATEGORY_LIST',
    categoriesEnd: 'IS_PARISH_NEWS_CATEGORY_LIST_LAST',
    addCategory: 'CREATE_PARISH_NEWS_CATEGORY',
    editCategory: 'EDIT_PARISH_NEWS_CATEGORY',
    dropCategory: 'DELETE_PARISH_NEWS_CATEGORY',
    selectCategory: 'SELECTED_PARISH_NEWS_CATEGORY',
    articles: 'GET_PARISH_NEWS_LIST',
    articlesEnd: 'GET_PARISH_NEWS_LIST_LAST',
    addArticle: 'CREATE_PARISH_NEWS_ARTICLE',
    editArticle: 'EDIT_PARISH_NEWS_ARTICLE',
    dropArticle: 'DELETE_PARISH_NEWS_ARTICLE',
    videoCategories: 'GET_PARISH_VIDEO_CATEGORY_LIST',
    dropVideoCategory: 'DELETE_PARISH_MEDIA_CATEGORY',
    selectVideoCategory: 'SELECTED_PARISH_MEDIA_CATEGORY',
    videos: 'GET_PARISH_VIDEO_LIST',
    addVideo: 'ADD_PARISH_MEDIA',
    dropVideo: 'DELETE_PARISH_VIDEO',
  },
  group: {
    slice: 'groupSettingsReducer',
    saveMedia: 'Addgroupmedia',
    changed: 'reloadGroupVideoList',
    categories: 'GET_GROUP_NEWS_CATEGORY_LIST',
    categoriesEnd: 'IS_GROUP_NEWS_CATEGORY_LIST_LAST',
    addCategory: 'CREATE_GROUP_NEWS_CATEGORY',
    editCategory: 'EDIT_GROUP_NEWS_CATEGORY',
    dropCategory: 'DELETE_GROUP_NEWS_CATEGORY',
    selectCategory: 'SELECTED_GROUP_NEWS_CATEGORY',
    articles: 'GET_GROUP_NEWS_LIST',
    articlesEnd: 'GET_GROUP_NEWS_LIST_LAST',
    addArticle: 'CREATE_GROUP_NEWS_ARTICLE',
    editArticle: 'EDIT_GROUP_NEWS_ARTICLE',
    dropArticle: 'DELETE_GROUP_NEWS_ARTICLE',
    videoCategories: 'GET_GROUP_VIDEO_CATEGORY_LIST',
    dropVideoCategory: 'DELETE_GROUP_MEDIA_CATEGORY',
    selectVideoCategory: 'SELECTED_GROUP_MEDIA_CATEGORY',
    videos: 'GET_GROUP_VIDEO_LIST',
    addVideo: 'ADD_GROUP_MEDIA',
    dropVideo: 'DELETE_GROUP_VIDEO',
  },
  business: {
    slice: 'businessSettingReducer',
    saveMedia: 'Addbusinessmedia',
    changed: 'reloadBusinessVideoList',
    categories: 'GET_BUSINESS_NEWS_CATEGORY_LIST',
    categoriesEnd: 'IS_BUSINESS_NEWS_CATEGORY_LIST_LAST',
    addCategory: 'CREATE_BUSINESS_NEWS_CATEGORY',
    editCategory: 'EDIT_BUSINESS_NEWS_CATEGORY',
    dropCategory: 'DELETE_BUSINESS_NEWS_CATEGORY',
    selectCategory: 'SELECTED_BUSINESS_NEWS_CATEGORY',
    articles: 'GET_BUSINESS_NEWS_LIST',
    articlesEnd: 'GET_BUSINESS_NEWS_LIST_LAST',
    addArticle: 'CREATE_BUSINESS_NEWS_ARTICLE',
    editArticle: 'EDIT_BUSINESS_NEWS_ARTICLE',
    dropArticle: 'DELETE_BUSINESS_NEWS_ARTICLE',
    videoCategories: 'GET_BUSINESS_VIDEO_CATEGORY_LIST',
    dropVideoCategory: 'DELETE_BUSINESS_MEDIA_CATEGORY',
    selectVideoCategory: 'SELECTED_BUSINESS_MEDIA_CATEGORY',
    videos: 'GET_BUSINESS_VIDEO_LIST',
    addVideo: 'ADD_BUSINESS_MEDIA',
    dropVideo: 'DELETE_BUSINESS_VIDEO',
  },
} as const

/** The action types that stand at these places of the tables. */
type TypesOf<Place extends keyof (typeof tables)['parish']> = (typeof tables)[MediaPageKind][Place]
type MediaPayloads = Record<TypesOf<'categories'>, ReplyPage<NewsArticleCategory>> &
  Record<TypesOf<'categoriesEnd'>, { skip: number }> &
  Record<TypesOf<'addCategory' | 'editCategory'>, NewsArticleCategory> &
  Record<TypesOf<'articles'>, ReplyPage<NewsArticle>> &
  Record<TypesOf<'articlesEnd'>, number> &
  Record<TypesOf<'addArticle' | 'editArticle'>, NewsArticle> &
  Record<TypesOf<'videoCategories'>, RowPage<MediaCategory>> &
  Record<TypesOf<'videos'>, RowPage<MediaVideo>> &
  Record<TypesOf<'addVideo'>, MediaVideo> &
  Record<TypesOf<'selectCategory' | 'selectVideoCategory'>, { id: string; categoryForId: string }> &
  /** Ids of what is gone. */
  Record<TypesOf<'dropCategory' | 'dropArticle' | 'dropVideoCategory' | 'dropVideo'>, string>

/** A reaction to an article. */
interface ArticleLike {
  articleId: string
  emojiType: number
  status?: boolean
}

declare module '../../store/Payloads' {
  interface Payloads extends MediaPayloads {
    LIKE_PARISH_NEWS_ARTICLE: ArticleLike
    LIKE_GROUP_NEWS_ARTICLE: ArticleLike & Partial<NewsArticle>
    GROUP_NEWS_FEED_COMMENT_LIST_RESET: undefined
  }
}

interface Asked {
  skip: number
  limit: number
}
interface Named {
  id: string
}
/** A record as its form sends it: with its `id` when it is there already. */
type Sent<Row> = Omit<Row, '_id'> & { id?: string }
/** A video of a page, which stands in its field for the kind. */
export type SentVideo = Sent<MediaVideo> & { group_id?: string; parish_id?: string }

/** How a page's video categories are asked for. Those of a parish group its channels. */
const categoriesOf = (
  kind: MediaPageKind,
  pageId: string,
  page: Asked,
): [endpoint: ApiKey, asked: Pick<Request, 'body' | 'query' | 'via'>] =>
  kind === 'parish'
    ? ['getYouTubeChannelCategory', { body: { ...page, tagType: kind, tag: pageId, isActive: false } }]
    : [
        'getVideoCategory',
        { via: 'get', query: { ...page, [`${kind}_id`]: pageId, isGuidance: false, defaultFor: kind } },
      ]

/**
 * What those who run a page do with its news and videos. A reply that comes when another page or category is
 * open changes none of the lists.
 */
const pageMediaActions = (kind: MediaPageKind) => {
  const types = tables[kind]
  const isOpen = (state: RootState, id?: string) => openIdOf(state, kind) === id
  const isSelected = (state: RootState, category?: string) =>
    state[types.slice].selectedCategoryId === category

  const change =
    <Body extends object>(
      endpoint: ApiKey,
      store: (response: any, body: Body) => AppAction,
      isShown: (state: RootState, body: Body) => boolean = () => true,
    ) =>
    (body: Body) =>
      request(endpoint, {
        body,
        once: !('id' in body),
        end: toastMessage,
        ok: ({ response }, _dispatch, getState) =>
          isShown(getState(), body) ? store(response, body) : undefined,
      })

  /** A page of a list, which tells itself what fails; after the last one `end` marks it. */
  const list = (
    endpoint: ApiKey,
    asked: Pick<Request, 'body' | 'query' | 'via'>,
    isShown: (state: RootState) => boolean,
    ok: (response: any) => AppAction,
    end: () => AppAction,
  ) =>
    request(endpoint, {
      ...silent,
      ...asked,
      latest: `${endpoint} of a ${kind}`,
      ok: ({ response }, _dispatch, getState) => (isShown(getState()) ? ok(response) : undefined),
      end: (_reply, _dispatch, getState) => (isShown(getState()) ? end() : undefined),
    })

  return {
    getNewsArticleCategoryList: (body: Asked & { categoryFor: MediaPageKind; categoryForId: string }) =>
      list(
        'getArticleCategoryList',
        { body },
        state => isOpen(state, body.categoryForId),
        response => put(types.categories, { response, skip: body.skip }),
        () => put(types.categoriesEnd, { skip: body.skip }),
      ),
    createNewsArticleCategory: change<Sent<NewsArticleCategory>>(
      'createArticleCategory',
      category => put(types.addCategory, category),
      (state, { categoryForId }) => isOpen(state, categoryForId),
    ),
    editNewsArticleCategory: change<Named & { categoryName: string }>('editArticleCategory', category =>
      put(types.editCategory, category),
    ),
    deleteNewsArticleCategory: change<Named>('deleteArticleCategory', (_response, { id }) =>
      put(types.dropCategory, id),
    ),
    selectedNewsCategory: (id: string, categoryForId: string) =>
      put(types.selectCategory, { id, categoryForId }),

    getNewsArticleList: (body: Asked & { categoryId: string; categoryForId: string }) =>
      list(
        'getArticles',
        { body },
        state => isSelected(state, body.categoryId),
        response => put(types.articles, { response, skip: body.skip }),
        () => put(types.articlesEnd, body.skip),
      ),
    saveNewsArticle: (article: Sent<NewsArticle>) =>
      request('createArticle', {
        body: article,
        once: true,
        end: toastMessage,
        ok: ({ response }, _dispatch, getState) => {
          if (kind === 'parish') toast(Strings.newsAddedSuccessfully)
          return isSelected(getState(), article.categoryId) ? put(types.addArticle, response) : undefined
        },
      }),
    editNewsArticle: change<Sent<NewsArticle>>('editArticle', article => put(types.editArticle, article)),
    deleteNewsArticle: change<Named>('deleteArticle', (_response, { id }) => put(types.dropArticle, id)),

    getVideoCategoryList: (pageId: string, page: Asked) => {
      const [endpoint, asked] = categoriesOf(kind, pageId, page)
      return list(
        endpoint,
        asked,
        state => isOpen(state, pageId),
        ({ data }) => put(types.videoCategories, { data, ...page }),
        () => put(types.videoCategories, { data: [], ...page }),
      )
    },
    deleteMediaCategory: change<Named>('deleteVideoCategory', (_response, { id }) => {
      AppEventBus.emit(types.changed)
      return put(types.dropVideoCategory, id)
    }),
    selectedMediaCategory: (id: string, categoryForId: string) =>
      put(types.selectVideoCategory, { id, categoryForId }),

    getVideoList: ({ skip, limit, videoCategory }: Asked & { videoCategory: string }) =>
      list(
        'videoList',
        { via: 'get', query: { skip, limit, videoCategory } },
        state => isSelected(state, videoCategory),
        ({ data }) => put(types.videos, { data, skip, limit }),
        () => put(types.videos, { data: [], skip, limit }),
      ),
    saveMedia: (video: SentVideo) =>
      request(types.saveMedia, {
        body: video,
        once: !video.id,
        end: toastMessage,
        ok: ({ response }, _dispatch, getState) =>
          isSelected(getState(), video.videoCategory) ? put(types.addVideo, response) : undefined,
      }),
    deleteVideo: change<Named>('deletePostVideo', (_response, { id }) => put(types.dropVideo, id)),
  }
}

const parish = pageMediaActions('parish')
export const ParishPageMediaActions = {
  ...parish,
  saveParishMedia: parish.saveMedia,
  groupNewsFeedLike: (body: ArticleLike) =>
    request('saveArticleLike', {
      body,
      end: toastMessage,
      ok: () => put('LIKE_PARISH_NEWS_ARTICLE', body),
    }),
}

const group = pageMediaActions('group')
export const GroupPageMediaActions = {
  ...group,
  saveGroupMedia: group.saveMedia,
  groupNewsFeedLike: (body: ArticleLike) =>
    request('saveArticleLike', {
      body,
      end: toastMessage,
      ok: ({ response }) => put('LIKE_GROUP_NEWS_ARTICLE', { ...response?.data, ...body }),
    }),
  groupNewsFeedComment,
  groupNewsFeedCommentList,
  groupNewsFeedCommentLike,
  groupNewsFeedCommentDelete,
  resetCommentList: () => put('GROUP_NEWS_FEED_COMMENT_LIST_RESET'),
}

export const BusinessPageMediaActions = pageMediaActions('business')

/** What belongs to the news and videos of each kind of page. */
export const pageMedia = {
  parish: { ...tables.parish, actions: ParishPageMediaActions },
  group: { ...tables.group, actions: GroupPageMediaActions },
  business: { ...tables.business, actions: BusinessPageMediaActions },
}
