import { Strings } from '../../localization/Strings'
import { openEntity } from '../../navigation/openEntity'
import { isMe } from '../../session/AppSingleToken'
import { AppStore } from '../../store/AppStore'
import type { PostOptions } from '../posts/usePostActions'
import { shareOnFacebook } from './shareOnFacebook'

/** How the posts of a profile differ from the home feed. */
export const profilePosts: PostOptions = {
  pageName: 'News',
  composer: 'NewsPost',
  countsShares: true,
  moreShares: post => [
    { text: Strings.ShareOnFacebook, onPress: () => AppStore().store.dispatch(shareOnFacebook(post)) },
  ],
}

/** On the own profile, the own picture leads nowhere. */
export const ownPosts: PostOptions = {
  ...profilePosts,
  overrides: { onPicTap: userId => !isMe(userId) && openEntity('user', userId) },
}
