import { useEffect, useMemo } from 'react'
import { Screen } from '../../components/screen/Screen'
import { useOwnPlace } from '../../lists/paging/useOwnPlace'
import { usePagedList } from '../../lists/paging/usePagedList'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { useAppDispatch, useAppSelector } from '../../store/AppStore'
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
  const { rows, loading, loadingMore, ...paging } = usePagedList(load, own)
  const dispatch = useAppDispatch()
  useEffect(() => {
    dispatch(storeRecommendations([feed]))
  }, [dispatch, feed])
  // The post is known already: the others follow below it.
  const posts = rows.length || own[0]?._id !== feed._id ? rows : own
  return (
    <Screen title={Strings.Detail}>
      <PostList
        {...paging}
        loading={loading}
        loadingMore={loading || loadingMore}
        screen="Recommendations"
        posts={posts}
        actions={actions}
      />
      {dialogs}
    </Screen>
  )
}
