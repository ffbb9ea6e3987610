import { takeServerCount } from './reactions'
import { type Case, type Cases, lastPageBy, moves, noRows } from './slice'

/** A browser of videos: a row of categories over the videos of the selected one. */
export const videoBrowserFields = {
  categories: noRows,
  selectedCategoryIndex: -1,
  selectedCategory: null as string | null,
  videos: noRows,
  isLastVideosPage: false,
  selectedVideoId: null as string | null,
  searchTerm: '',
}
type Fields = typeof videoBrowserFields

export const videoBrowserCases = (kind: 'MAIN' | 'PAGE'): Cases<any> => {
  const { all, fix, lastPage, page, patchRows, set } = moves<any>(videoBrowserFields)
  const select: Case<Fields> = (state, index) => ({
    ...state,
    selectedCategoryIndex: index,
    selectedCategory: state.categories[index]?._id ?? null,
  })
  // The first category is selected at once, so that videos can load without a tap.
  const setCategories: Case<Fields> = (state, categories = [], action) =>
    select({ ...state, categories }, 0, action)

  return {
    [`GET_${kind}_MEDIA_CATEGORIES`]: setCategories,
    [`SELECT_${kind}_MEDIA_CATEGORY`]: all(
      select,
      fix({ videos: [], isLastVideosPage: false, selectedVideoId: null }),
    ),
    [`GET_${kind}_MEDIA_VIDEOS`]: page('videos', {
      rows: 'data',
      last: { isLastVideosPage: lastPageBy.told },
    }),
    [`${kind}_MEDIA_VIDEOS_LAST`]: lastPage('isLastVideosPage', 'videos'),
    [`SELECT_${kind}_MEDIA_VIDEO`]: set('selectedVideoId'),
    [`UPDATE_${kind}_MEDIA_SEARCH_TERM`]: set('searchTerm'),
    VIDEO_FEED_LIKE_POST: patchRows('videos', '_id', takeServerCount),
  }
}
