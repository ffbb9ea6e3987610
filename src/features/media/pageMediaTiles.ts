import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { ApiKey } from '../../network/ApiEndpoints'
import { quietly, request } from '../../network/request'
import type { MediaCategory, MediaItem, MediaVideo, MoreLink } from '../../records/MediaRecord'
import { put } from '../../store/actions'
import { toastError } from '../../utils/notices'
import { openMoreLink } from './moreLinks'

declare module '../../store/Payloads' {
  interface Payloads {
    VIDEO_CATEGORY_LIST: TilePage
    VIDEO_LIST: TilePage
    GROUP_MORE_CATEGORY_LIST: Omit<TilePage, 'isVideoCategoryLast'>
    GROUP_MORE_CATEGORY_LIST_RESET: undefined
  }
}

/** A tile that carries its tap. */
export interface MediaTile {
  _id: string
  title?: string
  img: { uri?: string }
  videoCount?: number
  onTap: () => void
}
interface TilePage {
  response: MediaTile[]
  skip: number
  limit: number
  isVideoCategoryLast: boolean
}

/** The levels of a page's tree of video categories. */
export const MediaCategoryKind = Object.freeze({
  Media: 'MEDIA',
  Livestream: 'LIVE STREAM',
  Homilies: 'HOMILIES',
  Podcast: 'PODCAST',
  DiscipleshipVideos: 'DISCIPLESHIP VIDEOS',
  Other: 'Other',
  SubCategory: 'subCategory',
  SubSubCategory: 'subSubCategory',
  Category: 'Category',
} as const)
export type MediaCategoryKind = (typeof MediaCategoryKind)[keyof typeof MediaCategoryKind]

/** Which rows stand on a level; others show all. */
export const isOnLevel: Partial<Record<MediaCategoryKind, (row: MediaCategory) => boolean>> = {
  MEDIA: ({ parent_id }) => !parent_id,
  subCategory: ({ parent_id, parent_category_id }) => !!parent_id && !parent_category_id,
  subSubCategory: ({ parent_category_id }) => !!parent_category_id,
}

type Query = Record<string, string | number | boolean | undefined>
interface Asked extends Query {
  skip: number
  limit: number
}

const openCategory = (row: MediaCategory, kind: MediaCategoryKind, pageId: string) => {
  const { _id: catId, parent_id: parentCatId, image: catImg, name: catName } = row
  const params = { catId, page: MediaCategoryKind.Other, catImg, catName, rowData: { _id: pageId } }
  if (kind === MediaCategoryKind.Category)
    NavigationService.navigate('GroupMediaSubCategory', { ...params, parentId: catId, parentCatId })
  else NavigationService.navigate('GroupMedia', params)
}

/** A list of tiles that carry their taps. A refused first page empties the list, and nothing is shown. */
const tiles =
  <Row>(
    endpoint: ApiKey,
    store: 'VIDEO_CATEGORY_LIST' | 'VIDEO_LIST',
    tileOf: (row: Row, pageId: string, kind: MediaCategoryKind) => MediaTile | undefined,
  ) =>
  (query: Asked, pageId = '', kind: MediaCategoryKind = MediaCategoryKind.Category) => {
    const { skip, limit } = query
    const page = (rows: Row[]) =>
      put(store, {
        response: rows.flatMap(row => tileOf(row, pageId, kind) ?? []),
        skip,
        limit,
        // By what came, not by what this level shows of it: later pages may hold more.
        isVideoCategoryLast: rows.length < limit,
      })
    const refused = () => (skip ? undefined : page([]))
    return request(endpoint, {
      via: 'get',
      query,
      latest: store,
      ok: ({ response }) => page(response.data),
      end: () => page([]),
      refused,
      lost: quietly,
    })
  }

export const getVideoCategoryApi = tiles<MediaCategory>(
  'getVideoCategory',
  'VIDEO_CATEGORY_LIST',
  (row, pageId, kind) =>
    isOnLevel[kind]?.(row) === false
      ? undefined
      : {
          _id: row._id,
          title: row.name,
          img: { uri: row.image },
          videoCount: row.videoCount,
          onTap: () => openCategory(row, kind, pageId),
        },
)

/** A video as its own page takes it. */
export const mediaItemOf = (video: MediaVideo): MediaItem => {
  const { _id, videoTitle: title, creator = '', createdAt: publishedAt, videoDesc: description } = video
  const { videoUrl, videoThumb: still, buttonName, buttonUrl } = video
  return { _id, title, creator, publishedAt, description, videoUrl, still, buttonName, buttonUrl }
}

export const getVideoApi = tiles<MediaVideo>('videoList', 'VIDEO_LIST', row => ({
  _id: row._id,
  title: row.videoTitle,
  img: { uri: row.videoThumb },
  onTap: () => NavigationService.navigate('GroupMediaDetails', { video: mediaItemOf(row) }),
}))

/** The links under "More" of a page. */
export const getMoreCategoryApi = (query: Asked) => {
  const { skip, limit } = query
  const page = (rows: MoreLink[]) =>
    put('GROUP_MORE_CATEGORY_LIST', {
      response: rows.map(row => ({
        _id: row._id,
        title: row.name,
        img: { uri: row.image },
        onTap: () => openMoreLink(row),
      })),
      skip,
      limit,
    })
  return request('getMoreCategory', {
    via: 'get',
    query,
    latest: true,
    ok: ({ response }) => page(response.data),
    end: () => page([]),
    refused: ({ msg }) => {
      toastError(msg || Strings.networkRequestFailed)
      return page([])
    },
    lost: quietly,
  })
}
export const resetMoreCategoryList = () => put('GROUP_MORE_CATEGORY_LIST_RESET')
