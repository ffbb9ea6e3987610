import { useMemo } from 'react'
import { shallowEqual } from 'react-redux'
import type { CommentRecord } from '../../../records/CommentRecord'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { useAppSelector } from '../../../store/AppStore'
import { _makeFullName } from '../../../utils/people'
import type { CommentDraft } from './saveDraft'

/** Comments of the member that the server has not taken yet, the newest first, as rows of their list. */
export const useUnsentComments = (room: string) => {
  // The rows are not drawn anew for what is typed below them.
  const drafts = useAppSelector(
    state => state.drafts.drafts.filter((draft): draft is CommentDraft => draft.room === room),
    shallowEqual,
  )
  const sending = useAppSelector(state => state.drafts.sending)
  const unsent = useMemo(
    () =>
      drafts
        .map(
          ({ _id, comment }): CommentRecord => ({
            _id,
            comment,
            userId: AppSingleToken._id,
            name: _makeFullName(AppSingleToken),
            profilePic: AppSingleToken.profilePic,
            sending: sending.includes(_id) ? 'running' : 'failed',
          }),
        )
        .reverse(),
    [drafts, sending],
  )
  return { drafts, unsent }
}
