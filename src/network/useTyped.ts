import { useAppDispatch, useAppSelector } from '../store/AppStore'
import { put } from '../store/actions'
import { keepDraft } from './sendDraft'

/** What is being written in a room. It outlives the screen, and the app. */
export const useTyped = <Words extends { text: string }>(room: string, nothing: Words) => {
  const dispatch = useAppDispatch()
  const _id = `typed ${room}`
  const held = useAppSelector(state => state.drafts.drafts.find(draft => draft._id === _id))
  // Another tab keeps what is being written there.
  const keep = (words: Words) =>
    dispatch(words.text ? keepDraft({ _id, room: _id, words }) : put('DROP_DRAFT', { id: _id }))
  return [(held?.words ?? nothing) as Words, keep] as const
}
