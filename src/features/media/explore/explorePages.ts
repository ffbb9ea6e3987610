import AsyncStorage from '@react-native-async-storage/async-storage'
import type { PageRequest } from '../../../lists/paging/usePagedList'
import type { Answer } from '../../../network/request'
import type { AppThunk } from '../../../store/actions'
import type { ServerReply } from '../../../types'
import { log } from '../../../utils/log'
import { ExploreActions } from './ExploreActions'

const key = 'mostPopularCurrentPage'
const attempt = <Result>(work: Promise<Result>) =>
  work.catch(error => log('The page of the grid could not be kept', error))

/**
 * The grid begins with the page that was seen last on this device. After the last page the first one follows, until
 * all have been shown. A refresh begins with the first.
 */
export const explorePages = () => {
  let first = 0
  let last = 0
  return ({ skip }: PageRequest): AppThunk<Promise<Answer>> =>
    async dispatch => {
      const ask = (page: number | string | null) => dispatch(ExploreActions.getMostPopular(page, !skip))
      const kept = last ? undefined : ((await attempt(AsyncStorage.getItem(key))) ?? null)
      let page = skip ? last + 1 : Number(kept) || 1
      if (skip && page === first) return { outcome: 'end', reply: {} as ServerReply }
      let answer = await ask(kept === undefined ? page : kept)
      if (answer.outcome === 'end' && page > 1 && first !== 1) {
        page = 1
        answer = await ask(page)
      }
      if (answer.outcome === 'ok') {
        if (!skip) first = page
        last = page
        attempt(AsyncStorage.setItem(key, String(page)))
      }
      return answer
    }
}
