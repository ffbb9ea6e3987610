import { useEffect, useState } from 'react'
import { coordinates } from '../../../device/position'
import { request, silent } from '../../../network/request'
import { useAppDispatch } from '../../../store/AppStore'
import type { Suggestion } from './mentionText'

/** People and pages whose names hold the keyword, while there is one. None until the server has answered. */
export const useMentionSearch = (keyword?: string) => {
  const dispatch = useAppDispatch()
  const [found, setFound] = useState<Suggestion[]>()
  useEffect(() => {
    if (!keyword) return setFound(undefined)
    let isCurrent = true
    dispatch(
      request('globalSearchV2', {
        body: { search: keyword, coordinates: coordinates(), skip: 0, limit: 10 },
        loader: 'none',
        ...silent,
      }),
    ).then(({ outcome, reply }) => {
      // After a failure the last ones stay: nobody knows that there are none.
      if (!isCurrent || (outcome !== 'ok' && outcome !== 'end')) return
      const rows: Suggestion[] = Array.isArray(reply.response) ? reply.response : []
      // A text names them by their usernames: who has none cannot be mentioned.
      const named = rows.filter(
        ({ entity, username }) => username && ['people', 'group', 'business', 'parish'].includes(entity),
      )
      // Behind a blank, what nobody is called is simply the text that goes on.
      setFound(named.length || !/[ .'’-]/.test(keyword) ? named : undefined)
    })
    return () => {
      isCurrent = false
    }
  }, [dispatch, keyword])
  return found
}
