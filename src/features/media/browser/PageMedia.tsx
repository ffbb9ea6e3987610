import { useCallback, useEffect, useState } from 'react'
import { Loader } from '../../../components/screen/Loader'
import { Screen } from '../../../components/screen/Screen'
import { type Scene, TabScenes } from '../../../components/TabScenes'
import { Lost } from '../../../lists/Lost'
import { useInFront } from '../../../lists/useInFront'
import { Strings } from '../../../localization/Strings'
import type { Answer } from '../../../network/request'
import { loadPage, openIdOf } from '../../../records/fetchPage'
import { AppStore, useAppDispatch, useAppSelector } from '../../../store/AppStore'
import { capitalize } from '../../../utils/texts'
import { homes } from '../../pages/home/homes'
import type { MediaPageKind } from '../pageMediaActions'
import { CategoryVideos, MediaSearch } from './CategoryVideos'
import { PageMediaTabActions } from './tabActions'

/** The store holds the media of one page. When another one has been opened since, coming back opens this one again. */
const useMediaPage = (kind: MediaPageKind) => {
  const dispatch = useAppDispatch()
  const isInFront = useInFront()
  const [id] = useState(() => openIdOf(AppStore().store.getState(), kind) ?? '')
  const isOpen = useAppSelector(state => state.pageMediaReducer.objectId === id)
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

const scenes = (): Scene[] => [
  {
    label: capitalize(Strings.video),
    icon: 'play-circle-outline',
    body: <CategoryVideos source="page" />,
  },
]

/** What a page has to watch. */
const pageMediaTab = (kind: MediaPageKind) => () => {
  const dispatch = useAppDispatch()
  const index = useAppSelector(state => state.pageMediaTabReducer.index)
  const { isOpen, missing } = useMediaPage(kind)
  return (
    <Screen title={Strings.videos}>
      {isOpen ? (
        <>
          <MediaSearch source="page" />
          <TabScenes
            scenes={scenes()}
            current={index}
            onChange={to => dispatch(PageMediaTabActions.tabIndexChange(to))}
          />
        </>
      ) : (
        missing
      )}
    </Screen>
  )
}

export const ParishMedia = pageMediaTab('parish')
export const GroupMedia = pageMediaTab('group')
export const BusinessMedia = pageMediaTab('business')
