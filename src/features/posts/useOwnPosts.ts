import { useOwnList } from '../../lists/paging/useOwnList'
import type { PostRecord } from '../../records/PostRecord'
import { useAppEvent } from '../../utils/hooks'
import { type PostOptions, usePostActions } from './usePostActions'

type Pages = Parameters<typeof useOwnList<PostRecord>>

/**
 * Posts that only their screen keeps, such as those of a profile: another one over it leaves them alone. `list` is
 * all that a `PostList` needs of them, `dialogs` belong on the screen. `ask` and `options` have to stay the same.
 */
export const useOwnPosts = (endpoint: Pages[0], ask: Pages[1], options: PostOptions, pages?: Pages[2]) => {
  const { rows: posts, reload, ...paging } = useOwnList(endpoint, ask, pages)
  const { actions, dialogs } = usePostActions(options)
  useAppEvent(options.reload ?? 'reloadFeed', reload)
  return { list: { ...paging, posts, actions }, dialogs, reload }
}
