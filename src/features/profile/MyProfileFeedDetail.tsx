import { useMemo } from 'react'
import { Screen } from '../../components/screen/Screen'
import { useLiveRows } from '../../lists/paging/useLiveRows'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { deleteAndLeave } from '../posts/NewsFeedActions'
import { PostList } from '../posts/PostList'
import { usePostActions } from '../posts/usePostActions'
import { profilePosts } from './profilePosts'

/** The post behind a picture of a profile. */
export const MyProfileFeedDetail = ({
  navigation,
  route: { params },
}: ScreenProps<'MyProfileFeedDetail'>) => {
  const [posts] = useLiveRows([params.feedDetail])
  const options = useMemo(
    () => ({ ...profilePosts, remove: deleteAndLeave(() => navigation.goBack()) }),
    [navigation],
  )
  const { actions, dialogs } = usePostActions(options)
  return (
    <Screen title={Strings.details}>
      <PostList posts={posts} screen="UserFeeds" actions={actions} empty={Strings.postGone} />
      {dialogs}
    </Screen>
  )
}
