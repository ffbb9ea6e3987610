import { type Answer, request, silent } from '../../../network/request'
import type { PostRecord } from '../../../records/PostRecord'
import { type AppThunk, creators } from '../../../store/actions'
import type { ServerReply } from '../../../types'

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
  /** Asks for a page of the grid. Blocks that are not whole are left out. Whatever its code, a page with posts counts. */
  getMostPopular:
    (page: number | string | null, isFirst: boolean): AppThunk<Promise<Answer>> =>
    async dispatch => {
      const take = ({ response }: ServerReply) => {
        const posts: PostRecord[] = response.slice(0, response.length - (response.length % blockLength))
        return isFirst ? getExploreList(posts) : loadMoreVideosAndImages(posts)
      }
      const hasPosts = ({ response }: ServerReply) => response?.length > 0
      const answer = await dispatch(
        request('getMostPopular', {
          ...silent,
          body: { page, size },
          latest: true,
          ok: take,
          end: reply => (hasPosts(reply) ? take(reply) : undefined),
        }),
      )
      return answer.outcome === 'end' && hasPosts(answer.reply) ? { ...answer, outcome: 'ok' } : answer
    },
}
