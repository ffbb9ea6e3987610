import { openEntity } from '../../navigation/openEntity'
import { isMe } from '../../session/AppSingleToken'
import type { PostOptions } from '../posts/usePostActions'

/** How the posts of a profile differ from the home feed. */
export const profilePosts: PostOptions = {
  pageName: 'News',
  composer: 'NewsPost',
  sharesOutside: true,
}

/** On the own profile, the own picture leads nowhere. */
export const ownPosts: PostOptions = {
  ...profilePosts,
  overrides: { onPicTap: userId => !isMe(userId) && openEntity('user', userId) },
}
