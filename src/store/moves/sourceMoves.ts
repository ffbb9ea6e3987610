import type { SourceCategory, Website, YoutubeChannel } from '../../records/SourceRecord'
import type { ServerRecord } from '../../types'
import type { RowPage } from '../Payloads'
import { type Case, lastPageBy, moves } from '../slice'

interface Fields {
  /** The sources of the selected category, also the field of a category that lists its own. */
  sources: string
  isEnd: string
  /** The categories that have a source switched on. */
  active: string
  /** What the sources bring. */
  feed: string
  isFeedEnd: string
}

/**
 * The moves of a slice that holds the outside sources of the open page's media, by category. Each such slice has its own
 * names for the fields.
 */
export const sourceMoves = ({ sources, isEnd, active, feed, isFeedEnd }: Fields) => {
  const { fix, lastPage, page, patchRows } = moves<any>({})
  const isOn = ({ isActive }: Website | YoutubeChannel) => isActive

  const setCategories: Case<any, SourceCategory[]> = (state, categories = []) => ({
    ...state,
    categories,
    [active]: categories.filter(category => (category as ServerRecord)[sources]?.some(isOn)),
  })

  const select: Case<any, string> = (state, categoryId) => {
    const category = state.categories.find((held: ServerRecord) => held.categoryId === categoryId)
    return category ? { ...state, [sources]: category[sources] ?? [], [isEnd]: false, categoryId } : state
  }

  /** A change of the list on screen also changes the category that it was taken from. */
  const change =
    <Payload>(move: Case<any, Payload>): Case<any, Payload> =>
    (state, payload, action) => {
      const next = move(state, payload, action)
      if (next === state) return state
      const categories = next.categories.map((category: ServerRecord) =>
        category.categoryId === next.categoryId ? { ...category, [sources]: next[sources] } : category,
      )
      return setCategories(next, categories, action)
    }

  return {
    setCategories,
    clearCategories: fix({ categories: [], [active]: [] }),
    select,
    page: page<{ response: unknown[]; params?: { skip?: number } }>(sources, {
      rows: 'response',
      first: ({ params }) => !Number(params?.skip),
      last: { [isEnd]: lastPageBy.told },
    }),
    end: lastPage(isEnd, sources, skip => skip === 0),
    clear: fix({ [sources]: [], [isEnd]: false }),
    change,
    toggle: change(patchRows<string>(sources, '', ({ isActive }) => ({ isActive: !isActive }))),
    feed: page<RowPage<unknown>>(feed, { rows: 'data', last: { [isFeedEnd]: lastPageBy.told } }),
    feedEnd: lastPage(isFeedEnd, feed),
  }
}
