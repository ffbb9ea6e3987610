import { Strings } from '../../../../localization/Strings'
import { NavigationService } from '../../../../navigation/NavigationService'
import { openEntity } from '../../../../navigation/openEntity'
import { openIdOf } from '../../../../network/openPage'
import type { Answer } from '../../../../network/request'
import type { MediaCategory } from '../../../../records/MediaRecord'
import type { NewsArticleCategory } from '../../../../records/NewsRecord'
import type { MediaPageKind } from '../../../../records/pageKinds'
import { AppStore } from '../../../../store/AppStore'
import type { AppThunk } from '../../../../store/actions'
import { sendPageChange } from '../../../pages/GroupSettingActions'
import { pageMedia } from '../../pageMediaActions'
import type { PageItem } from './AddNews'
import { type AdminAbout, type AdminForm, adminListsOf } from './AdminList'
import type { Entry } from './EntryPanel'
import { bareAddress } from './links'

/** Articles, or videos. */
interface About extends AdminAbout {
  isNews: boolean
}
interface AboutItems extends About {
  /** The page; `id` is the category. */
  pageId: string
}

/** The screen of what lies in a category. */
const itemScreens = { parish: 'ParishNews', group: 'GroupNewsCategory', business: 'BusinessNews' } as const

const named = (
  title: string,
  button: string,
  save: Entry['kinds'][number]['save'],
  start?: string,
): Entry => ({
  title,
  button,
  start,
  kinds: [
    {
      label: Strings.CategoryName,
      isRight: typed => !!typed.trim(),
      fault: Strings.pleaseEnterCategoryName,
      save,
    },
  ],
})

const categoriesOf = (kind: MediaPageKind) => {
  const { slice, actions, changed } = pageMedia[kind]
  const saveVideos = (pageId: string, id?: string) => (name: string) =>
    sendPageChange('addAndEditVideoCategory', { [`${kind}_id`]: pageId, type: 1, id, name }, 'editCategory')
  return {
    title: ({ isNews }) => (isNews ? Strings.newsCategory : Strings.mediaCategory),
    of: ({ isNews }) => ({ kind, isNews: !!isNews, id: openIdOf(AppStore().store.getState(), kind) ?? '' }),
    load: ({ skip, limit, about: { isNews, id } }) =>
      isNews
        ? actions.getNewsArticleCategoryList({ skip, limit, categoryFor: kind, categoryForId: id })
        : actions.getVideoCategoryList(id, { skip, limit }),
    held: (state, { isNews }) =>
      isNews ? state[slice].newsArticleCategoryList : state[slice].mediaCategoryList,
    reloads: [changed],
    empty: ({ isNews }) =>
      kind !== 'business'
        ? Strings.listIsEmpty
        : isNews
          ? Strings.newsCategoriesNotFound
          : Strings.mediaCategoriesNotFound,
    row: ({ _id, name, categoryName }, { isNews, id }) => ({
      title: isNews ? categoryName : name,
      icon: isNews ? 'newspaper-outline' : 'videocam-outline',
      open: () => {
        AppStore().store.dispatch(
          (isNews ? actions.selectedNewsCategory : actions.selectedMediaCategory)(_id, id),
        )
        NavigationService.navigate(itemScreens[kind], { isNews })
      },
      ...(!isNews && {
        edit: named(Strings.Edit_Category, Strings.edit, saveVideos(id, _id), name),
        remove: {
          question: Strings.areYouSureToWantDeleteCategory,
          send: () => actions.deleteMediaCategory({ id: _id }),
        },
      }),
    }),
    add: ({ isNews, id }) =>
      isNews && kind !== 'parish'
        ? undefined
        : {
            text: Strings.ADD_CATEGORY,
            opens: named(
              Strings.ADD_CATEGORY,
              Strings.AddSmall,
              isNews
                ? categoryName =>
                    actions.createNewsArticleCategory({ categoryName, categoryFor: kind, categoryForId: id })
                : saveVideos(id),
            ),
          },
  } satisfies AdminForm<MediaCategory & NewsArticleCategory, About>
}

const itemsOf = (kind: MediaPageKind) => {
  const { slice, actions } = pageMedia[kind]
  const openForm = ({ isNews, id, pageId }: AboutItems, record?: PageItem) =>
    NavigationService.navigate('AddNews', {
      kind,
      isNews,
      isEdit: !!record,
      selectedNewsArticleForEdit: record,
      selectedCategoryId: id,
      categoryForId: pageId,
    })
  return {
    title: ({ isNews }) => (isNews ? Strings.newsList : Strings.mediaList),
    of: ({ isNews }) => {
      const { selectedCategoryId: id, categoryForId: pageId } = AppStore().store.getState()[slice]
      return { kind, isNews: !!isNews, id, pageId }
    },
    load:
      ({ skip, limit, about: { isNews, id, pageId } }): AppThunk<Promise<Answer>> =>
      (dispatch, getState) => {
        // Another page may have been open since.
        if (getState()[slice].selectedCategoryId !== id)
          dispatch((isNews ? actions.selectedNewsCategory : actions.selectedMediaCategory)(id, pageId))
        return dispatch(
          isNews
            ? actions.getNewsArticleList({ skip, limit, categoryId: id, categoryForId: pageId })
            : actions.getVideoList({ skip, limit, videoCategory: id }),
        )
      },
    held: (state, { isNews }) => (isNews ? state[slice].newsArticleList : state[slice].mediaVideoList),
    row: (item, about) => {
      const { _id: id, publisherUrl } = item
      const address = item.link || item.videoUrl
      const common = {
        edit: () => openForm(about, item),
        open: address
          ? () => openEntity('web', { _id: address, name: item.newsTitle || item.videoTitle })
          : undefined,
      }
      return about.isNews
        ? {
            ...common,
            title: item.newsTitle,
            picture: { source: item.imageLink, standIn: 'media' },
            details: [
              { label: `${Strings.Credit}:`, value: item.publisher || item.publisherName },
              {
                label: Strings.PublisherUrl,
                value: bareAddress(publisherUrl),
                open: publisherUrl ? () => openEntity('web', publisherUrl) : undefined,
              },
            ],
            remove: {
              question: Strings.areYouSureToWantToDeleteArticle,
              send: () => actions.deleteNewsArticle({ id }),
            },
          }
        : {
            ...common,
            title: item.videoTitle,
            picture: { source: item.videoThumb, standIn: 'media' },
            details: [
              { label: `${Strings.description}:`, value: item.videoDesc },
              { label: `${Strings.Credit}:`, value: item.creator },
            ],
            remove: {
              question: Strings.areYouSureToWantToDeleteMedia,
              send: () => actions.deleteVideo({ id }),
            },
          }
    },
    add: about => ({
      text: about.isNews ? Strings.addarticle : Strings.addVideo,
      opens: () => openForm(about),
    }),
  } satisfies AdminForm<PageItem, AboutItems>
}

/** The news and videos that a page keeps of its own: its categories, and what lies in one. */
export const pageNewsLists = adminListsOf({
  AddParishNewsCategories: categoriesOf('parish'),
  AddGroupNewsCategories: categoriesOf('group'),
  AddBusinessNewsCategories: categoriesOf('business'),
  ParishNews: itemsOf('parish'),
  GroupNewsCategory: itemsOf('group'),
  BusinessNews: itemsOf('business'),
})
