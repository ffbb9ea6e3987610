import { useEffect, useState } from 'react'
import { Screen } from '../../../components/screen/Screen'
import { type Scene, TabScenes } from '../../../components/tabs/TabScenes'
import { Strings } from '../../../localization/Strings'
import type { MediaPageKind } from '../../../records/pageKinds'
import { useAppDispatch } from '../../../store/AppStore'
import { capitalize } from '../../../utils/texts'
import { PageNewsFeedList } from '../../news/NewsList'
import { useMediaPage } from '../useMediaPage'
import { CategoryVideos, MediaSearch } from './CategoryVideos'
import { PageMediaTabActions } from './tabActions'

const scenes = (): Scene[] => [
  {
    label: capitalize(Strings.video),
    icon: 'play-circle-outline',
    body: <CategoryVideos source="page" />,
  },
  { label: Strings.newsFeed, icon: 'newspaper-outline', body: <PageNewsFeedList /> },
]

/** What a page has to watch. */
const pageMediaTab = (kind: MediaPageKind) => () => {
  const dispatch = useAppDispatch()
  const [current, setCurrent] = useState(0)
  const { isOpen, missing } = useMediaPage(kind)
  // Another page, open meanwhile, has begun with its videos.
  useEffect(() => {
    if (isOpen) dispatch(PageMediaTabActions.tabIndexChange(current))
  }, [dispatch, isOpen, current])
  return (
    <Screen title={Strings.videos}>
      {isOpen ? (
        <>
          <MediaSearch source="page" />
          <TabScenes scenes={scenes()} current={current} onChange={setCurrent} />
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
