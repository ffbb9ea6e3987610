import type { MediaCategory, MediaVideo } from '../../records/MediaRecord'
import type { RowPage } from '../Payloads'
import { type Case, lastPageBy, moves, noRows } from '../slice'
import { takeServerCount } from './reactions'

/** A browser of videos: a row of categories over the videos of the selected one. */
export const videoBrowserFields = {
  categories: noRows as MediaCategory[],
  selectedCategory: null as string | null,
  videos: noRows as MediaVideo[],
  searchTerm: '',

  // Kept for the names alone: nothing reads what follows.
  selectedCategoryIndex: -1,
  isLastVideosPage: false,
  selectedVideoId: null as string | null,
}

/** What happens to these fields. */
export const videoBrowserMoves = () => {
  const { all, fix, lastPage, page, patchRows, set } = moves<any>(videoBrowserFields)
  const select: Case<any, number> = (state, index) => ({
    ...state,
    selectedCategoryIndex: index,
    selectedCategory: state.categories[index]?._id ?? null,
  })
  // The first category is selected at once, so that videos can load without a tap.
  const setCategories: Case<any, MediaCategory[]> = (state, categories = [], action) =>
    select({ ...state, categories }, 0, action)

  return {
    setCategories,
    select: all(select, fix({ videos: [], isLastVideosPage: false, selectedVideoId: null })),
    videos: page<RowPage<MediaVideo>>('videos', {
      rows: 'data',
      last: { isLastVideosPage: lastPageBy.told },
    }),
    videosEnd: lastPage('isLastVideosPage', 'videos'),
    selectVideo: set<string>('selectedVideoId'),
    search: set<string>('searchTerm'),
    liked: patchRows<MediaVideo>('videos', '_id', takeServerCount),
  }
}
