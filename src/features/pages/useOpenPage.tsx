import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useMemo, useRef, useState } from 'react'
import { EmptyListUI } from '../../components/CommonViews'
import { Loader } from '../../components/screen/Loader'
import { Lost } from '../../lists/paging/Lost'
import { heldPage, loadPage, openIdOf } from '../../network/openPage'
import type { Answer } from '../../network/request'
import { type AnyPage, joinStatusOf, type PageKind, pageKinds, pageName } from '../../records/pageKinds'
import { AppStore, useAppDispatch, useAppSelector } from '../../store/AppStore'
import { useAppEvent, useAppEvents } from '../../utils/hooks'
import { appPictures } from '../../utils/pictures/pictures'
import { useInFront } from '../../utils/useInFront'
import { tellJoined } from './follow/followPage'
import { homes } from './home/homes'

const isRefusal = (answer?: Answer) => answer?.outcome === 'refused'

/**
 * The given page, or else the one that was selected when the screen opened. The store holds one page of each kind:
 * when another one has been opened since, coming back selects this one again.
 */
export const useOpenPage = (kind: PageKind, given?: string) => {
  const dispatch = useAppDispatch()
  const isInFront = useInFront()
  const { select, reloadsPage } = homes[kind]
  const current = useAppSelector(state => openIdOf(state, kind))
  const [id] = useState(given ?? current ?? '')
  const held = useAppSelector(state => heldPage(state, kind)) as AnyPage | null
  // Of a parish, the server tells beside the record what the user may do for it.
  const coAdminStatus = useAppSelector(state =>
    kind === 'parish' ? state.parishReducer.coAdminStatus : held?.coAdminStatus,
  )
  const page = useMemo(
    (): AnyPage | undefined => (current === id && held?._id === id ? { ...held, coAdminStatus } : undefined),
    [current, id, held, coAdminStatus],
  )
  const known = useRef(page)
  known.current = page ?? known.current
  const [failure, setFailure] = useState<Answer>()

  const load = useCallback(async () => {
    // What is gone does not come back while it is asked for.
    setFailure(held => (isRefusal(held) ? held : undefined))
    const answer = await dispatch(loadPage(kind, id))
    if (answer.outcome === 'ok') tellJoined(kind, id, answer.reply)
    if (answer.outcome !== 'late') setFailure(answer.outcome === 'ok' ? undefined : answer)
  }, [dispatch, kind, id])
  useFocusEffect(
    useCallback(() => {
      const { getState } = AppStore().store
      if (openIdOf(getState(), kind) !== id)
        dispatch(select({ id, name: pageName(kind, known.current ?? {}) }))
      load()
    }, [dispatch, select, load, id, kind]),
  )
  // A covered screen asks when it returns: by now the store may hold another page.
  useAppEvents(reloadsPage, () => {
    if (isInFront) load()
  })
  const isWaiting = joinStatusOf(page?.[pageKinds[kind].fields.joined]) === 1
  useAppEvent(isWaiting ? 'notificationCountChanged' : undefined, () => {
    if (isInFront) load()
  })
  return {
    id,
    /** The one that is known stands while a newer one is on its way, or got lost. */
    page: isRefusal(failure) ? undefined : (page ?? known.current),
    isOpen: current === id,
    load,
    /** Stands in for a page that is not here. One that the server refuses says why. */
    missing: !failure ? (
      <Loader />
    ) : failure.outcome === 'lost' ? (
      <Lost retry={load} alone />
    ) : (
      <EmptyListUI image={appPictures.notFound} title={failure.reply.msg} />
    ),
  }
}
