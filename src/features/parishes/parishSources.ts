import { useCallback } from 'react'
import { useOwnList } from '../../lists/paging/useOwnList'
import { useOwnPlace } from '../../lists/paging/useOwnPlace'
import { type PageRequest, type Paging, usePagedList } from '../../lists/paging/usePagedList'
import { silent } from '../../network/request'
import { AppSingleToken } from '../../session/AppSingleToken'
import { useAppSelector } from '../../store/AppStore'
import type { RootState } from '../../store/reducers'
import type { ServerReply } from '../../types'
import { useAppEvent } from '../../utils/hooks'
import {
  type AnyParish,
  appParishes,
  directoryPageSize,
  directoryParishes,
  getAppParishes,
  getDirectoryParishes,
  type Location,
} from '../pages/ParishActions'

/** The app's own parishes, and those of the public directory of mass times. */
export const parishSources = {
  app: {
    title: 'Pewfold',
    limit: 10,
    endpoint: 'pewfoldParish',
    ask: appParishes,
    load: getAppParishes,
    held: (state: RootState) => state.parishReducer.allParishList,
    seeAll: 'PewfoldParish',
  },
  directory: {
    title: 'MASSTIMES',
    limit: directoryPageSize,
    endpoint: 'massTimes',
    ask: directoryParishes,
    load: getDirectoryParishes,
    held: (state: RootState) => state.parishReducer.parishListFromMassTimes,
    seeAll: 'MassParish',
  },
} as const
export type ParishSource = keyof typeof parishSources

interface ParishSearch {
  search?: string
  /** Around this place, or where the user is. */
  gpsLocation?: Location
}

const useQuery = ({ search = '', gpsLocation }: ParishSearch) => {
  const isGiven = !!gpsLocation?.latitude && !!gpsLocation.longitude
  const latitude = isGiven ? gpsLocation.latitude : AppSingleToken.lat
  const longitude = isGiven ? gpsLocation.longitude : AppSingleToken.lng
  return useCallback(
    (page: PageRequest) => ({ ...page, search, location: { latitude, longitude } }),
    [search, latitude, longitude],
  )
}
const rowsOf = ({ response }: ServerReply) => response

/** Pages through one of the two. What failed is told where the rows would stand. */
export const useParishes = (source: ParishSource, wanted: ParishSearch = {}) => {
  const { endpoint, ask, limit } = parishSources[source]
  const query = useQuery(wanted)
  const asked = useCallback((page: PageRequest) => ({ ...ask(query(page)), rowsOf, ...silent }), [ask, query])
  const list = useOwnList(endpoint, asked, { limit })
  useAppEvent('positionChanged', list.reload)
  return list
}

/** The same with the rows in the store, which knows the picks of the parish editor by them. */
export const useStoredParishes: typeof useParishes = (source, wanted = {}) => {
  const { load, held, limit } = parishSources[source]
  const query = useQuery(wanted)
  const asked = useCallback((page: PageRequest) => load(query(page)), [load, query])
  const { own, isBack } = useOwnPlace(useAppSelector((state): AnyParish[] => held(state)))
  return usePagedList(asked, own, { limit, isBack })
}

/** Both at once: each stands when the other is down. */
export const useBothSources = (wanted?: ParishSearch, useRows = useParishes) => {
  const lists: Record<ParishSource, Paging> = {
    app: useRows('app', wanted),
    directory: useRows('directory', wanted),
  }
  const both = Object.values(lists)
  return {
    lists,
    refreshing: both.some(({ refreshing }) => refreshing),
    refresh: () => {
      for (const { refresh } of both) refresh()
    },
  }
}
