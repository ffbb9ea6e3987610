import { useMemo } from 'react'
import { Screen } from '../../components/screen/Screen'
import { useOwnPlace } from '../../lists/paging/useOwnPlace'
import { usePagedList } from '../../lists/paging/usePagedList'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { useAppSelector } from '../../store/AppStore'
import {
  deleteAndLeave,
  getRecommendations,
  likeRecommendedPost,
  storeRecommendations,
} from './NewsFeedActions'
import { PostList } from './PostList'
import { closedPages, type PostOptions, usePostActions } from './usePostActions'

/** A post that was chosen for its picture or its video, and more of that kind below it. */
export const Recommendations = ({ navigation, route: { params } }: ScreenProps<'Recommendations'>) => {
  const { feed, type } = params
  const options = useMemo(
    (): PostOptions => ({
      pageName: 'News',
      like: likeRecommendedPost,
      remove: deleteAndLeave(navigation.goBack),
      overrides: closedPages,
    }),
    [navigation],
  )
  const { actions, dialogs } = usePostActions(options)
  const held = useAppSelector(state => state.Newsfeeds.recommendationAllFeeds)
  const { own } = useOwnPlace(held, storeRecommendations)
  const load = useMemo(() => getRecommendations(feed, type), [feed, type])
  const { rows, ...paging } = usePagedList(load, own)
  return (
    <Screen title={Strings.Detail}>
      <PostList {...paging} screen="Recommendations" posts={rows} actions={actions} />
      {dialogs}
    </Screen>
  )
}
