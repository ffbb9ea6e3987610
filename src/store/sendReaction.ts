import type { Answer } from '../network/request'
import type { ServerRecord } from '../types'
import type { ActionType } from './ActionTypes'
import { type AppThunk, put } from './actions'
import { heldReaction, type Reaction, react } from './reactions'
import type { RootState } from './reducers'

const findPost = (state: RootState, id: string): ServerRecord | undefined =>
  [
    state.Newsfeeds.allFeeds,
    state.Newsfeeds.selectedFeedDetail ?? [],
    state.Newsfeeds.recommendationAllFeeds,
    state.GroupReducer.feeds,
    state.businessReducer.businessFeeds,
    state.parishReducer.parishFeeds,
    state.userProfileReducer.feeds,
  ]
    .map(held => [held].flat().find(({ _id }) => _id === id))
    .find(post => post)

/** Posts with reactions on their way: what the server holds by now, how many run, and whether one failed. */
const waiting = new Map<string, { held: ServerRecord; running: number; failed: boolean }>()

/**
 * Shows a reaction at once and sends it. When the last reaction to the post has been answered and one was
 * refused or lost, the post goes back to what the server holds.
 */
export const sendReaction =
  (type: ActionType, reaction: Reaction, send: AppThunk<Promise<Answer>>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const id = reaction.commentPostId
    const post = waiting.get(id) ?? { held: findPost(getState(), id) ?? {}, running: 0, failed: false }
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
