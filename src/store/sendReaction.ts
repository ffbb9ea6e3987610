import type { Answer } from '../network/request'
import type { PostRecord } from '../records/PostRecord'
import type { AppThunk } from './actions'
import { type HeldReaction, heldReaction, type Reacted, type Reaction, react } from './moves/reactions'
import type { AppAction } from './Payloads'

export type ReactionType =
  'LIKE_POST' | 'GROUP_POST_LIKE' | 'PARISH_NEWS_FEED_LIKE' | 'RECOMMENDATION_LIKE_POST'

interface Step {
  /** Makes the action that changes what is shown. */
  show: (change: Reaction | HeldReaction) => AppAction
  reaction: Reaction
  send: AppThunk<Promise<Answer>>
}

/** What has a reaction on its way, with the newest one that waits behind it. */
const waiting = new Map<string, Step | undefined>()

/** When the last reaction to each had its answer. */
const answered = new Map<string, number>()

/** Posts that have come, with the reactions that are `shown` where these are newer than the moment they were `asked` for. */
export const withReactions = (posts: PostRecord[], shown: PostRecord[], asked: number) =>
  posts.map(post => {
    const isNewer = waiting.has(post._id) || answered.get(post._id)! > asked
    const held = isNewer && shown.find(({ _id }) => _id === post._id)
    return held ? { ...post, ...heldReaction(held).held } : post
  })

/**
 * Shows a reaction to a post, or to anything else, at once and sends it. The next one waits for its answer: on a slow
 * line they would arrive in any order. What was refused or lost goes back to what the server holds. `shown` is the
 * post as the user sees it.
 */
export const sendReaction =
  (show: Step['show'], reaction: Reaction, shown: Reacted, send: Step['send']): AppThunk<Promise<void>> =>
  async dispatch => {
    const id = reaction.commentPostId
    const first = { show, reaction, send }
    dispatch(show(reaction))
    if (waiting.has(id)) {
      waiting.set(id, first)
      return
    }
    let held = shown
    let hasFailed = false
    for (let step: Step | undefined = first; step; ) {
      waiting.set(id, undefined)
      const { outcome } = await dispatch(step.send)
      // The session has ended.
      if (outcome === 'late') break
      if (outcome !== 'ok') hasFailed = true
      // The withdrawal of a reaction that never arrived changes nothing there.
      else if (step.reaction.status || held.likeStatus) held = { ...held, ...react(held, step.reaction) }
      const next = waiting.get(id)
      if (next || hasFailed) dispatch(step.show(heldReaction(held)))
      if (next) dispatch(next.show(next.reaction))
      step = next
    }
    waiting.delete(id)
    answered.set(id, Date.now())
  }
