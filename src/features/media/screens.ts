import { type ScreenTable, several } from '../../navigation/screenTables'
import type { MediaItem, MediaVideo } from '../../records/MediaRecord'
import type { CategoryFormParams } from './admin/categoryForms'
import type { TreeParams } from './admin/categoryTrees'
import type { AddNewsParams } from './admin/news/AddNews'
import type { OwnerParams } from './admin/owner'
import type { VideoFormParams } from './admin/videoForms'
import type { MediaCategoryKind } from './pageMediaTiles'

interface CategoryParams {
  catId: string
  page: MediaCategoryKind
  catImg?: string
  catName?: string
  /** The page whose category it is. */
  rowData: { _id: string }
}

interface GuidanceParams {
  page?: MediaCategoryKind
  catId?: string
  parentId?: string
}

/** Articles, or videos. */
interface NewsOrVideos {
  isNews?: boolean
}

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    AddParishNewsCategories: NewsOrVideos
    AddGroupNewsCategories: NewsOrVideos
    AddBusinessNewsCategories: NewsOrVideos
    ParishNews: NewsOrVideos
    GroupNewsCategory: NewsOrVideos
    BusinessNews: NewsOrVideos
    AddNews: AddNewsParams
    GuidanceMedia: GuidanceParams
    GuidanceMediaSubCat: GuidanceParams
    GuidanceMediaSubSubCat: GuidanceParams
    GuidanceVideo: GuidanceParams
    GuidanceMediaDetails: { catId?: string; title?: string; selectedItem?: MediaVideo }
    GroupMedia: CategoryParams
    GroupMediaCategory: TreeParams
    GroupMediaSubCategory: TreeParams
    GroupMediaSubSubCategory: TreeParams
    BusinessMediaCategory: TreeParams
    BusinessMediaSubCategory: TreeParams
    BusinessMediaSubSubCategory: TreeParams
    ParishMediaCategory: TreeParams
    ParishMediaSubCategory: TreeParams
    ParishMediaSubSubCategory: TreeParams
    ParishCategoryList: TreeParams
    ParishSubCategoryList: TreeParams
    ParishSubsubCategory: TreeParams
    GroupMoreCategory: OwnerParams
    BusinessMoreCategory: OwnerParams
    ParishMoreCategory: OwnerParams
    ParishMoreCategoryList: OwnerParams
    ParishMediaSetting: OwnerParams
    AddMediaCategory: CategoryFormParams
    AddBusinessCategory: CategoryFormParams
    AddParishCategory: CategoryFormParams
    AddMediaMoreCategory: CategoryFormParams
    AddBusinessMediaCategory: CategoryFormParams
    AddGroupMedia: VideoFormParams
    AddParishMedia: VideoFormParams
    AddBusinessMedia: VideoFormParams
    MediaDetails: { video: MediaItem }
    GroupMediaDetails: { video: MediaItem }
    BusinessMediaDetails: { video: MediaItem }
    BusinessMediaSubCat: { catId?: string }
    VideoPlayer: { dataDic: MediaVideo }
    YoutubeFullscreen: { youtubeId: string }
  }
}

export const mediaScreens: ScreenTable = {
  ...several(['MainMedia', 'Connect'], () => import('./browser/MainMedia')),
  ...several(
    ['MainMediaVideos', 'PageMediaVideos', 'MainMediaVideosDetail', 'PageMediaVideosDetail'],
    () => import('./browser/videoLists'),
  ),
  ...several(['ParishMedia', 'GroupMedia', 'BusinessMedia'], () => import('./browser/PageMedia')),
  ...several(['More', 'BusinessMoreTab'], async () => (await import('./moreLinks')).moreTabs),
  ...several(
    ['MediaDetails', 'GroupMediaDetails', 'BusinessMediaDetails', 'VideoPlayer'],
    () => import('./items/MediaItemPage'),
  ),
  ...several(
    ['BusinessMediaSubCat'],
    async () => (await import('./items/BusinessMediaSubCat')).businessMedia,
  ),
  ...several(['YoutubeFullscreen'], () => import('./items/YoutubeFullscreen')),
  ...several(['CameraView'], () => import('./items/CameraView')),
  ...several(['GuidanceMedia'], () => import('./guidance/GuidanceMedia')),
  ...several(['GuidanceMediaDetails'], () => import('./guidance/GuidanceMediaDetails')),
  ...several(
    [
      'GroupMediaCategory',
      'BusinessMediaCategory',
      'ParishMediaCategory',
      'ParishCategoryList',
      'ParishSubCategoryList',
      'ParishSubsubCategory',
    ],
    async () => (await import('./admin/categoryTrees')).categoryTrees,
  ),
  ...several(
    ['GroupMoreCategory', 'BusinessMoreCategory', 'ParishMoreCategory', 'ParishMoreCategoryList'],
    async () => (await import('./admin/moreLists')).moreLists,
  ),
  ...several(
    [
      'AddMediaCategory',
      'AddBusinessCategory',
      'AddParishCategory',
      'AddMediaMoreCategory',
      'AddBusinessMediaCategory',
    ],
    () => import('./admin/categoryForms'),
  ),
  ...several(['AddGroupMedia', 'AddParishMedia', 'AddBusinessMedia'], () => import('./admin/videoForms')),
  ...several(['ParishMediaSetting'], () => import('./admin/ParishMediaSetting')),
  ...several(
    ['NewsManagement', 'WebsiteManagement', 'PageMediaCategories', 'YoutubeManagement'],
    async () => (await import('./admin/news/sources')).sourceLists,
  ),
  ...several(
    [
      'AddParishNewsCategories',
      'AddGroupNewsCategories',
      'AddBusinessNewsCategories',
      'ParishNews',
      'GroupNewsCategory',
      'BusinessNews',
    ],
    async () => (await import('./admin/news/pageNews')).pageNewsLists,
  ),
  ...several(['AddNews'], () => import('./admin/news/AddNews')),
}
