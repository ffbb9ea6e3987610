import { useState } from 'react'
import { AcceptDeclineButtons } from '../../components/AcceptDeclineButtons'
import { Strings } from '../../localization/Strings'
import { pageName } from '../../records/pageKinds'
import { useAppDispatch } from '../../store/AppStore'
import type { ServerRecord } from '../../types'
import { ask } from '../../utils/ask'
import { answerCoAdminInvite, askToDecline } from './coAdminInvites'
import { followPage } from './follow/followPage'
import type { FollowKind } from './follow/followState'

/** What a group invites to. */
export const GroupInviteType = { join: 1, coAdmin: 2 } as const

interface Props {
  kind: FollowKind
  page: ServerRecord
  onAnswered: () => void
}

/** Accepts or declines an invitation to a page, or to help run it. */
export const PageInvitation = ({ kind, page, onAnswered }: Props) => {
  const dispatch = useAppDispatch()
  const [isSent, setIsSent] = useState(false)
  const isToJoin = page.invite_type === GroupInviteType.join
  // Nobody has to approve those who are invited.
  const open = { ...page, privacyType: 1 }
  const answer = async (accepts: boolean) => {
    if (isSent) return
    setIsSent(true)
    const send = isToJoin ? followPage(kind, open, accepts) : answerCoAdminInvite(kind, page, accepts)
    const { outcome } = await dispatch(send)
    if (outcome === 'ok') onAnswered()
    else setIsSent(false)
  }
  const decline = () => answer(false)
  return (
    <AcceptDeclineButtons
      onAccept={() => answer(true)}
      onDecline={() =>
        isToJoin
          ? ask(`${Strings.AreToLeaveGroup} "${pageName(kind, page)}"?`, decline)
          : askToDecline(kind, page, decline)
      }
    />
  )
}
