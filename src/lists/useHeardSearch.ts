import { useEffect } from 'react'
import { Strings } from '../localization/Strings'
import { announce } from '../platform/announce'
import { useSteady } from '../utils/hooks'
import type { Paging } from './paging/usePagedList'

/** What a search says that has found nothing. */
export const nothingFor = (words: string) => Strings.nothingFoundFor.replace('{text}', () => words)

/** So long after the last letter and the last row. */
const pause = 1000

/**
 * Says how much a search has found in one list or several, to whoever does not see it. Without `words` nothing is
 * searched for.
 */
export const useHeardSearch = (
  words: string,
  lists: Pick<Paging, 'rows' | 'loading' | 'failed' | 'hasMore'>[],
  title = '',
) => {
  const isThere = !!words && !lists.some(({ loading }) => loading) && lists.some(({ failed }) => !failed)
  const tell = useSteady(() => {
    const count = lists.reduce((sum, { rows }) => sum + rows.length, 0)
    const more = lists.some(({ hasMore }) => hasMore) ? '+' : ''
    const found = count ? Strings.searchFound.replace('{count}', `${count}${more}`) : nothingFor(words)
    announce([title, found].filter(Boolean).join('. '))
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each search, not for further rows
  useEffect(() => {
    if (!isThere) return
    const timer = setTimeout(tell, pause)
    return () => clearTimeout(timer)
  }, [isThere, words, tell])
}
