import { useMemo } from 'react'
import type { CommentRecord } from '../../../records/CommentRecord'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { useAppSelector } from '../../../store/AppStore'
import { _makeFullName } from '../../../utils/people'

/** Comments of the member that the server has not taken yet, the newest first, as rows of their list. */
export const useUnsentComments = (room: string) => {
  const { drafts, sending } = useAppSelector(state => state.drafts)
  const unsent = useMemo(
    () =>
      drafts
        .filter(draft => draft.room === room)
        .reverse()
        .map(
          ({ _id, comment }): CommentRecord => ({
            _id,
            comment,
            userId: AppSingleToken._id,
            name: _makeFullName(AppSingleToken),
            profilePic: AppSingleToken.profilePic,
            sending: sending.includes(_id) ? 'running' : 'failed',
          }),
        ),
    [drafts, sending, room],
  )
  return { drafts, unsent }
}
