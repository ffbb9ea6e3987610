import { useCallback } from 'react'
import { coordinates } from '../../device/position'
import { PreviewSection } from '../../lists/PreviewSection'
import { useLiveRows } from '../../lists/paging/useLiveRows'
import { usePagedList } from '../../lists/paging/usePagedList'
import { Sections } from '../../lists/Sections'
import { Strings } from '../../localization/Strings'
import { openEdition } from '../../navigation/openEntity'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { type Answer, request, silent } from '../../network/request'
import type { ParishRecord } from '../../records/ParishRecord'
import { idOf } from '../../records/recordChange'
import type { AppThunk } from '../../store/actions'
import { useAppEvent } from '../../utils/hooks'
import { PageCard } from '../pages/PageCard'
import { type AnyParish, getMyParishIds } from '../pages/ParishActions'
import { FollowRow } from './FollowRow'
import { placeOf } from './ParishRow'
import { DirectoryFooter } from './PickerFrame'
import { type ParishSource, parishSources, useBothSources } from './parishSources'

/** What the server suggests to the user, what is near, and which of all those the user follows. */
const useCommunity = () => {
  const [suggested, setSuggested] = useLiveRows<ParishRecord>()
  const [nearby, setNearby] = useLiveRows<ParishRecord>()
  const load = useCallback((): AppThunk<Promise<Answer>> => {
    const take = ({ recommendation = [], nearby = [] }: Record<string, ParishRecord[]>) => {
      setSuggested(recommendation)
      setNearby(nearby)
    }
    const ask = request('parishCommunity', {
      body: { action: 'all', skip: 0, limit: 10, coordinates: coordinates() },
      latest: 'parishes to discover',
      ok: ({ response }) => take(response),
      end: () => take({}),
      ...silent,
    })
    return dispatch => {
      dispatch(getMyParishIds())
      return dispatch(ask)
    }
  }, [setSuggested, setNearby])
  const list = usePagedList(load, suggested, { isWhole: true })
  useAppEvent('positionChanged', list.reload)
  return { ...list, suggested, nearby }
}

/** Parishes to discover: suggested ones, those near by, and both sources. */
export function FindParish({ navigation }: ScreenProps) {
  const { suggested, nearby, ...community } = useCommunity()
  const { lists, refreshing, refresh } = useBothSources()

  const found = (data: 'recommend' | 'nearby') => () =>
    navigation.navigate('FindParishFullScreen', { data, searchEnabled: false })
  const source = (name: ParishSource) => ({
    title: Strings[parishSources[name].title],
    list: lists[name],
    rows: lists[name].rows,
    seeAll: () => navigation.navigate(parishSources[name].seeAll),
  })
  const sections = [
    {
      title: Strings.parishesSuggested,
      list: community,
      rows: suggested,
      seeAll: found('recommend'),
      isStrip: true,
    },
    { title: Strings.parishesNearby, isStrip: false, list: community, rows: nearby, seeAll: found('nearby') },
    { ...source('app'), isStrip: true },
    { ...source('directory'), isStrip: false },
  ]

  return (
    <Sections
      refreshing={refreshing || community.refreshing}
      onRefresh={() => {
        refresh()
        community.refresh()
      }}
    >
      {sections.map(({ title, list, rows, seeAll, isStrip }) => (
        <PreviewSection
          key={title}
          title={title}
          rows={rows as AnyParish[]}
          loading={list.loading}
          failed={list.failed}
          retry={list.retry}
          isStrip={isStrip}
          onSeeAll={seeAll}
          renderRow={parish =>
            isStrip ? (
              <PageCard
                kind="parish"
                page={parish}
                detail={placeOf(parish)}
                onPress={() => openEdition('parish', String(idOf(parish)))}
              />
            ) : (
              <FollowRow parish={parish} />
            )
          }
        />
      ))}
      <DirectoryFooter />
    </Sections>
  )
}
