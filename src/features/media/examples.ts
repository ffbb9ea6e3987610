import type { MediaPageKind } from '../../records/pageKinds'
import { AppStore } from '../../store/AppStore'
import type { AppAction } from '../../store/Payloads'
import { type Examples, examplePages } from '../dev/examples'
import { WebsiteActions } from '../news/sourceActions'
import { BusinessPageMediaActions, GroupPageMediaActions, ParishPageMediaActions } from './pageMediaActions'

const { group, parish, business } = examplePages
const news = { isNews: true }

const video = {
  _id: 'soup-kitchen-7',
  title: 'How to stir forty litres: a short film for those who come early',
  creator: 'Maria Santos',
  publishedAt: '2026-01-07T00:05:00',
  description: 'With the whole arm, and a friend.',
  videoUrl: 'https://vimeo.com/480100201',
  buttonName: 'Cook with us',
  buttonUrl: 'pewfold.example',
}

/** Opens a category first, as the list before the example does. */
const withCategory =
  <Params>(category: AppAction, params: Params) =>
  () => {
    AppStore().store.dispatch(category)
    return params
  }

export const examples: Examples = {
  AddBusinessMedia: { parent_id: 'soups-videos' },
  AddGroupMedia: { parent_id: 'kitchen-lessons' },
  AddMediaCategory: { categoryType: 'Add Category' },
  AddParishMedia: { parent_id: 'brigid-homilies' },
  BusinessMediaDetails: { video },
  GroupMediaDetails: { video },
  GuidanceMediaDetails: { catId: 'media-homilies', title: 'Homilies' },
  GuidanceMediaSubCat: { page: 'subCategory', parentId: 'media-discipleship' },
  GuidanceVideo: { page: 'Other', catId: 'media-music' },
  MediaDetails: { video },
  VideoPlayer: { dataDic: { _id: 'v', videoTitle: 'Kyrie', videoUrl: 'https://youtu.be/cAmpf1reS0n' } },
  YoutubeFullscreen: { youtubeId: 'cAmpf1reS0n' },
  AddBusinessNewsCategories: news,
  AddParishNewsCategories: news,
  BusinessNews: withCategory(BusinessPageMediaActions.selectedNewsCategory('soups-news', business), news),
  GroupNewsCategory: withCategory(GroupPageMediaActions.selectedNewsCategory('kitchen-news', group), news),
  ParishNews: withCategory(ParishPageMediaActions.selectedMediaCategory('brigid-homilies', parish), {}),
  AddNews: { kind: 'group', isNews: true, selectedCategoryId: 'kitchen-news', categoryForId: group },
  WebsiteManagement: async () => {
    const { dispatch, getState } = AppStore().store
    const { objectType, objectId } = getState().websiteReducer
    await dispatch(
      WebsiteActions.getPageCategories({ pageType: objectType as MediaPageKind, pageForId: objectId }),
    )
    dispatch(WebsiteActions.setWebsites('community'))
    return {}
  },
  YoutubeManagement: withCategory(
    ParishPageMediaActions.selectedMediaCategory('brigid-homilies', parish),
    {},
  ),
}
