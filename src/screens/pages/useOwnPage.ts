import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { loadPage } from '../../pages/fetchPage'
import { type PageKind, pageKinds, pageName } from '../../pages/pageKinds'
import { AppStore, useAppDispatch, useAppSelector } from '../../store/AppStore'
import type { ServerRecord } from '../../types'
import { homes } from './home/homes'

/**
 * The given page, or else the one that was selected when the screen opened. The store holds one page of each kind: when another one has
 * been opened since, coming back selects this one again.
 */
export const useOwnPage = (kind: PageKind, given?: string) => {
  const dispatch = useAppDispatch()
  const { selected, select } = homes[kind]
  const current = useAppSelector(selected)
  const [id] = useState(given ?? current ?? '')
  const { slice, record } = pageKinds[kind].store
  const held = useAppSelector(state => (state[slice] as ServerRecord)[record]) as ServerRecord | null
  const page = current === id && held?._id === id ? held : undefined
  const known = useRef(page)
  known.current = page ?? known.current
  const [isLost, setIsLost] = useState(false)

  const load = useCallback(async () => {
    setIsLost(false)
    const { outcome } = await dispatch(loadPage(kind, id))
    if (outcome !== 'ok' && outcome !== 'late') setIsLost(true)
  }, [dispatch, kind, id])
  useFocusEffect(
    useCallback(() => {
      if (selected(AppStore().store.getState()) !== id)
        dispatch(select({ id, name: pageName(kind, known.current ?? {}) }))
      load()
    }, [dispatch, select, selected, load, id, kind]),
  )
  return { id, page: page ?? known.current, isOpen: current === id, isLost, load }
}
