import { AppStore } from '../../store/AppStore'
import type { AppAction } from '../../store/Payloads'
import { type Examples, examplePages } from '../dev/examples'
import {
  BusinessPageMediaActions,
  GroupPageMediaActions,
  type MediaPageKind,
  ParishPageMediaActions,
} from '../media/pageMediaActions'
import { WebsiteActions } from './sourceActions'

const { group, parish, business } = examplePages
const news = { isNews: true }

/** Opens a category first, as the list before the example does. */
const withCategory =
  <Params>(category: AppAction, params: Params) =>
  () => {
    AppStore().store.dispatch(category)
    return params
  }

export const examples: Examples = {
  AddBusinessNewsCategories: news,
  AddParishNewsCategories: news,
  BusinessNews: withCategory(BusinessPageMediaActions.selectedNewsCategory('soups-news', business), news),
  GroupNewsCategory: withCategory(GroupPageMediaActions.selectedNewsCategory('kitchen-news', group), news),
  ParishNews: withCategory(ParishPageMediaActions.selectedMediaCategory('brigid-homilies', parish), {}),
  AddNews: { kind: 'group', isNews: true, selectedCategoryId: 'kitchen-news', categoryForId: group },
  NewsDetail: { selectItems: 'Choirs to hear this month' },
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
