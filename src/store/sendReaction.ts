import type { Answer } from '../network/request'
import type { PostRecord } from '../records/PostRecord'
import { type AppThunk, put } from './actions'
import { heldReaction, type Reaction, react } from './moves/reactions'

export type ReactionType =
  'LIKE_POST' | 'GROUP_POST_LIKE' | 'PARISH_NEWS_FEED_LIKE' | 'RECOMMENDATION_LIKE_POST'

/** Posts with reactions on their way: what the server holds by now, how many run, and whether one failed. */
const waiting = new Map<string, { held: PostRecord; running: number; failed: boolean }>()

/**
 * Shows a reaction to a post at once and sends it. When the last one has been answered and one was refused or
 * lost, the post goes back to what the server holds. `shown` is the post as the user sees it.
 */
export const sendReaction =
  (
    type: ReactionType,
    reaction: Reaction,
    shown: PostRecord,
    send: AppThunk<Promise<Answer>>,
  ): AppThunk<Promise<void>> =>
  async dispatch => {
    const id = reaction.commentPostId
    const post = waiting.get(id) ?? { held: shown, running: 0, failed: false }
    waiting.set(id, post)
    post.running++
    dispatch(put(type, reaction))

    const { outcome } = await dispatch(send)
    post.running--
    if (outcome !== 'ok') post.failed = true
    // The withdrawal of a reaction that never arrived changes nothing there.
    else if (reaction.status || post.held.likeStatus)
      post.held = { ...post.held, ...react(post.held, reaction) }
    if (post.running) return
    waiting.delete(id)
    if (post.failed && outcome !== 'late') dispatch(put(type, heldReaction(post.held)))
  }
