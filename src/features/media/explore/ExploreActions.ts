import { type Answer, request, silent } from '../../../network/request'
import type { PostRecord } from '../../../records/PostRecord'
import { type AppThunk, creators } from '../../../store/actions'

/** A film and the eight pictures around it. */
export const blockLength = 9
/** Blocks of a page. */
const size = 2

const { getExploreList, loadMoreVideosAndImages } = creators({
  getExploreList: 'GET_EXPLORE_LIST',
  loadMoreVideosAndImages: 'LOAD_MORE_VIDEOS_AND_IMAGES',
})

export const ExploreActions = {
  getExploreList,
  loadMoreVideosAndImages,
  /** Asks for a page of the grid. Blocks that are not whole are left out. */
  getMostPopular: (page: number | string | null, isFirst: boolean): AppThunk<Promise<Answer>> =>
    request('getMostPopular', {
      ...silent,
      body: { page, size },
      latest: true,
      ok: ({ response }) => {
        const posts: PostRecord[] = response.slice(0, response.length - (response.length % blockLength))
        return isFirst ? getExploreList(posts) : loadMoreVideosAndImages(posts)
      },
    }),
}
