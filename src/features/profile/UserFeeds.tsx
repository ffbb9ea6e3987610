import { Screen } from '../../components/screen/Screen'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { AppSingleToken } from '../../session/AppSingleToken'
import { PostList } from '../posts/PostList'
import { useMemberPosts } from '../posts/useMemberPosts'
import { profilePosts } from './profilePosts'

/** What a member has posted, without the profile around it. */
export const UserFeeds = ({ route: { params } }: ScreenProps<'UserFeeds'>) => {
  const { list, dialogs } = useMemberPosts(params.userId ?? AppSingleToken._id, profilePosts)
  return (
    <Screen title={Strings.posts}>
      <PostList {...list} screen="UserFeeds" empty={Strings.NoFeedsFoundForThisUser} />
      {dialogs}
    </Screen>
  )
}
