import { useEffect } from 'react'
import { Screen } from '../../../components/screen/Screen'
import { TabScenes } from '../../../components/tabs/TabScenes'
import { Strings } from '../../../localization/Strings'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import { capitalize } from '../../../utils/texts'
import { HomeHeader } from '../../shell/HomeHeader'
import { Explore } from '../explore/Explore'
import { CategoryVideos } from './CategoryVideos'
import { MainMediaTabActions, MediaScrollActions, readingStart } from './tabActions'

// The same elements at each drawing: their lists are left alone.
const explore = <Explore />
const videos = <CategoryVideos source="main" hasSearch />

/** What the community likes best, and its videos by category. */
const MediaTabs = () => {
  const dispatch = useAppDispatch()
  const index = useAppSelector(state => state.mainMediaTabReducer.index)
  const isReading = useAppSelector(
    ({ mediaReducer: { scrollValue, offsetValue } }) =>
      scrollValue > readingStart && scrollValue > offsetValue,
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: each tab begins with its bar in sight
  useEffect(() => {
    dispatch(MediaScrollActions.scrollValueUpdate(0))
  }, [dispatch, index])
  return (
    <TabScenes
      current={index}
      onChange={to => dispatch(MainMediaTabActions.tabIndexChange(to))}
      isBarAway={index === 1 && isReading}
      scenes={[
        { label: Strings.explore, icon: 'grid-outline', body: explore },
        { label: capitalize(Strings.video), icon: 'play-circle-outline', body: videos },
      ]}
    />
  )
}

export const MainMedia = () => (
  <Screen title={Strings.media}>
    <MediaTabs />
  </Screen>
)

/** The second tab of a member's home. */
export const Connect = () => (
  <Screen header="none" inTab>
    <HomeHeader title={Strings.connect} hasMenu={false} />
    <MediaTabs />
  </Screen>
)
