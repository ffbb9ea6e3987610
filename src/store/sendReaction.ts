import type { Answer } from '../network/request'
import { AppEventBus } from '../utils/AppEventBus'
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

/** The last reaction to each, with the moment of its answer: while it is on its way, it is newer than any list. */
const newest = new Map<string, { at: number; action: AppAction }>()
AppEventBus.addEventListener('sessionEnded', () => newest.clear())

/** Shows reactions once more that are newer than a list that has come, and was `asked` for at that moment. */
export const showNewerReactions =
  (asked: number): AppThunk =>
  dispatch => {
    for (const { at, action } of newest.values()) if (at >= asked) dispatch(action)
  }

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
    const keep = (post: Reacted, at: number) => newest.set(id, { at, action: show(heldReaction(post)) })
    keep({ ...shown, ...react(shown, reaction) }, Number.POSITIVE_INFINITY)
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
      if (outcome === 'late') return void waiting.delete(id)
      if (outcome !== 'ok') hasFailed = true
      // The withdrawal of a reaction that never arrived changes nothing there.
      else if (step.reaction.status || held.likeStatus) held = { ...held, ...react(held, step.reaction) }
      const next = waiting.get(id)
      if (next || hasFailed) dispatch(step.show(heldReaction(held)))
      if (next) dispatch(next.show(next.reaction))
      step = next
    }
    waiting.delete(id)
    keep(held, Date.now())
  }
