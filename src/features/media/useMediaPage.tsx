import { useCallback, useEffect, useState } from 'react'
import { Loader } from '../../components/screen/Loader'
import { Lost } from '../../lists/paging/Lost'
import { loadPage, openIdOf } from '../../network/openPage'
import type { Answer } from '../../network/request'
import type { MediaPageKind } from '../../records/pageKinds'
import { AppStore, useAppDispatch, useAppSelector } from '../../store/AppStore'
import { useInFront } from '../../utils/useInFront'
import { homes } from '../pages/home/homes'

/** The store holds the media of one page. When another one has been opened since, coming back opens this one again. */
export const useMediaPage = (kind: MediaPageKind) => {
  const dispatch = useAppDispatch()
  const isInFront = useInFront()
  const [id] = useState(() => openIdOf(AppStore().store.getState(), kind) ?? '')
  const isOpen = useAppSelector(
    state => state.pageMediaReducer.objectId === id && (openIdOf(state, kind) ?? '') === id,
  )
  const [failure, setFailure] = useState<Answer>()
  const open = useCallback(async () => {
    setFailure(undefined)
    if (openIdOf(AppStore().store.getState(), kind) !== id) dispatch(homes[kind].select({ id }))
    const answer = await dispatch(loadPage(kind, id))
    if (answer.outcome !== 'ok') setFailure(answer)
  }, [dispatch, kind, id])
  useEffect(() => {
    if (isInFront && !isOpen) open()
  }, [isInFront, isOpen, open])
  return {
    isOpen,
    missing: failure ? (
      <Lost retry={open} refusal={failure.outcome === 'refused' ? failure.reply.msg : undefined} alone />
    ) : (
      <Loader />
    ),
  }
}
