import { Screen } from '../../../components/screen/Screen'
import { type Scene, TabScenes } from '../../../components/TabScenes'
import { Strings } from '../../../localization/Strings'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import { capitalize } from '../../../utils/texts'
import { PageNews } from '../../news/NewsList'
import type { MediaPageKind } from '../pageMediaActions'
import { useMediaPage } from '../useMediaPage'
import { CategoryVideos, MediaSearch } from './CategoryVideos'
import { PageMediaTabActions } from './tabActions'

const scenes = (): Scene[] => [
  {
    label: capitalize(Strings.video),
    icon: 'play-circle-outline',
    body: <CategoryVideos source="page" />,
  },
  { label: Strings.newsFeed, icon: 'newspaper-outline', body: <PageNews /> },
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
