import { NavigationService } from '../../../navigation/NavigationService'
import type { FeedPostCardProps, PostActions } from './postCard'
import type { Target } from './postHeading'

const pages = {
  parish: 'onParishTap',
  group: 'onGroupTap',
  business: 'onBusinessTap',
  event: 'onEventTap',
} as const satisfies Record<string, keyof PostActions>

/** Opens what a heading names, as far as the list does. */
export const openTarget = (target: Target, { feed, actions }: FeedPostCardProps) => {
  if (target.open === 'targets')
    return NavigationService.navigate('MultiFeedPostTargets', { postId: feed._id, model: feed.postOnType })
  if (!target.id) return
  if (target.open === 'person') actions.onPicTap?.(target.id)
  else actions[pages[target.open]]?.(target.id, target.name ?? '')
}
