import { rowsFrom, type TileForm, whole } from '../../../lists/listForm'
import { screensOf } from '../../../lists/screensOf'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { MediaCategory, MediaVideo } from '../../../records/MediaRecord'
import type { MediaPageKind } from '../../../records/pageKinds'
import { pageMedia } from '../pageMediaActions'
import { isOnLevel, MediaCategoryKind, mediaItemOf } from '../pageMediaTiles'
import { type OwnerParams, ownerIdOf } from './owner'
import { remove } from './remove'
import { waitingVideosOf } from './WaitingVideos'

/** A level of the tree, or the videos of a category. */
export interface TreeParams extends OwnerParams {
  page?: MediaCategoryKind
  /** The category whose videos are listed. */
  catId?: string
  parentId?: string
  /** The category above the parent. */
  parentCatId?: string
}
interface About extends Pick<TreeParams, 'catId' | 'parentId' | 'parentCatId'> {
  /** The page. */
  id: string
  page: MediaCategoryKind
}
type Row = MediaCategory & MediaVideo

const { navigateToStackAction: push } = NavigationService

/** What the kinds of pages open. */
const routes = {
  group: {
    tree: 'GroupMediaCategory',
    video: 'GroupMediaDetails',
    addCategory: 'AddMediaCategory',
    addVideo: 'AddGroupMedia',
  },
  business: {
    tree: 'BusinessMediaCategory',
    video: 'BusinessMediaDetails',
    addCategory: 'AddBusinessCategory',
    addVideo: 'AddBusinessMedia',
  },
  parish: {
    tree: 'ParishMediaCategory',
    video: 'MediaDetails',
    addCategory: 'AddParishCategory',
    addVideo: 'AddParishMedia',
  },
} as const

const { Other, SubCategory, SubSubCategory } = MediaCategoryKind
/** The button below a level, and what it tells the form. */
const additions: Partial<Record<MediaCategoryKind, [text: () => string, categoryType: string]>> = {
  [SubCategory]: [() => Strings.ADD_SUB_CATEGORY, 'Add Sub Category'],
  [SubSubCategory]: [() => Strings.ADD_SUB_SUB_CATEGORY, 'Add Sub-Sub Category'],
}

/** A level hides the rows of others, so what it shows does not tell where a next page would begin: it comes whole. */
const wholeLevel = { skip: 0, limit: 100 }

/** What those who run a page see of its videos: the tiles of a level or of a category, to add to and to delete. */
const tree = (kind: MediaPageKind) => {
  const to = routes[kind]
  const categories = rowsFrom<Row, About>(
    'getVideoCategory',
    ({ about }) => ({
      ...wholeLevel,
      ...(kind === 'parish' ? { videoCategory: 1 } : { isGuidance: false, defaultFor: kind }),
      [`${kind}_id`]: about.id,
      parent_id: about.parentId,
      parent_category_id: about.parentCatId,
    }),
    'data',
    { via: 'get' },
  )
  const videos = rowsFrom<Row, About>(
    'videoList',
    ({ skip, limit, about }) => ({ skip, limit, videoCategory: about.catId }),
    'data',
    { via: 'get' },
  )
  return {
    banner: `${kind}Banner`,
    of: ({ page = MediaCategoryKind.Media, catId, parentId, parentCatId, ...owner }: TreeParams) => ({
      id: ownerIdOf(kind, owner),
      page,
      catId,
      parentId,
      parentCatId,
    }),
    reloads: [pageMedia[kind].changed],
    load: (asked, keep) => {
      const { page } = asked.about
      if (page === Other) return videos(asked, keep)
      return whole(categories)(asked, rows => keep(rows.filter(row => isOnLevel[page]?.(row) ?? true)))
    },
    above: ({ catId }) => waitingVideosOf(catId),
    empty: () => Strings.noMediaTShow,
    tile: (row, { id, page }, reload) => {
      const { _id, name, image, videoCount, videoTitle, videoThumb } = row
      return page === Other
        ? {
            title: videoTitle,
            picture: videoThumb,
            open: () => push(to.video, { video: mediaItemOf(row) }),
            remove: () => remove('deletePostVideo', 'deleteVideo', { _id, title: videoTitle }, reload),
          }
        : {
            title: name,
            picture: image,
            open: () => push(to.tree, { id, page: Other, catId: _id }),
            remove: () =>
              remove('deleteVideoCategory', 'deleteVideo', { _id, title: name, videoCount }, reload),
          }
    },
    foot: ({ id, page, catId, parentId, parentCatId }) => {
      if (page === Other)
        return {
          text: Strings.ADD_MEDIA.toUpperCase(),
          onPress: () => push(to.addVideo, { id, parent_id: catId }),
        }
      const [text, categoryType] = additions[page] ?? [() => Strings.ADD_CATEGORY, 'Add Category']
      return {
        text: text().toUpperCase(),
        onPress: () => push(to.addCategory, { categoryType, id, parentId, parentCatId }),
      }
    },
  } satisfies TileForm<Row, About>
}

/** A level of a parish's categories, to choose where a video goes. */
const choice = (page: MediaCategoryKind, next: (row: Row, about: About) => void) => {
  const { of, foot: _foot, ...list } = tree('parish')
  return {
    ...list,
    of: (params: TreeParams) => of({ ...params, page }),
    tile: (row, about) => ({ title: row.name, picture: row.image, open: () => next(row, about) }),
  } satisfies TileForm<Row, About>
}

export const categoryTrees = screensOf({
  GroupMediaCategory: tree('group'),
  BusinessMediaCategory: tree('business'),
  ParishMediaCategory: tree('parish'),

  ParishCategoryList: choice(MediaCategoryKind.Media, ({ _id: parentId }, { id }) =>
    push('ParishSubCategoryList', { id, parentId }),
  ),
  ParishSubCategoryList: choice(SubCategory, ({ _id }, { id, parentId }) =>
    push('ParishSubsubCategory', { id, parentId: _id, parentCatId: parentId }),
  ),
  ParishSubsubCategory: choice(SubSubCategory, ({ _id }, { id }) =>
    push('AddParishMedia', { id, parent_id: _id }),
  ),
})
