import type { ScreenTable } from '../../navigation/screenTables'
import type { ServerRecord } from '../../types'
import type { MediaCategoryKind } from './pageMediaTiles'

interface CategoryParams {
  catId: string
  page: MediaCategoryKind
  catImg?: string
  catName?: string
  /** The page whose category it is. */
  rowData: { _id: string }
}

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    GuidanceMediaDetails: { catId: string; title?: string }
    GroupMedia: CategoryParams
    GroupMediaSubCategory: CategoryParams & { parentId: string; parentCatId?: string }
    GroupMediaDetails: { video: ServerRecord }
  }
}

export const mediaScreens: ScreenTable = {}
