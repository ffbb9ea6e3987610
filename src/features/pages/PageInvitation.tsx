import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AcceptDeclineButtons } from '../../components/AcceptDeclineButtons'
import { AppColors } from '../../components/AppColors'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { type AnyPage, pageName } from '../../records/pageKinds'
import { useAppDispatch } from '../../store/AppStore'
import { ask } from '../../utils/ask'
import { showWorking } from '../../utils/notices'
import { useSending } from '../../utils/useSending'
import type { FollowKind } from './follow/followState'
import { answerCoAdminInvite, answerInvitation, coAdminQuestion, tellAll } from './invitations'

/** What a group invites to. */
export const GroupInviteType = { join: 1, coAdmin: 2 } as const

interface Props {
  kind: FollowKind
  page: AnyPage
  onAnswered?: () => void
}

/** Accepts or declines an invitation to a page, or to help run it. */
export const PageInvitation = ({ kind, page, onAnswered }: Props) => {
  const dispatch = useAppDispatch()
  const { send } = useSending()
  /** To what it has invited. It stands there until the page or the list is loaded anew. */
  const [answered, setAnswered] = useState<unknown>(null)
  const name = pageName(kind, page)
  const isToJoin = kind !== 'parish' && page.invite_type === GroupInviteType.join
  const answer = (accepts: boolean) =>
    send(async () => {
      const sent = isToJoin
        ? answerInvitation(kind, page._id, accepts)
        : answerCoAdminInvite(kind, page, accepts)
      const { outcome } = await showWorking(dispatch(sent))
      // It may have been withdrawn, or answered after all.
      if (outcome !== 'ok') return tellAll(kind)
      setAnswered(page.invite_type)
      onAnswered?.()
    })
  if (answered === page.invite_type) return null
  const question = isToJoin ? `${Strings.declineInvitation} "${name}"?` : coAdminQuestion(name, false)
  return (
    <AcceptDeclineButtons
      name={name}
      onAccept={() => answer(true)}
      onDecline={() => ask(question, () => answer(false))}
    />
  )
}

/** What a page invites to, in words. */
export const inviteText = ({ invite_type }: AnyPage) =>
  invite_type === GroupInviteType.join ? Strings.invitedToFollow : Strings.invitedToRun

/** An invitation in words. It goes with its answer, not only once the page has been loaded anew. */
const OpenInvitation = ({ kind, page }: Pick<Props, 'kind' | 'page'>) => {
  const [isAnswered, setIsAnswered] = useState(false)
  if (isAnswered) return null
  return (
    <View style={styles.invitation}>
      <Text style={styles.words}>{inviteText(page)}</Text>
      <PageInvitation kind={kind} page={page} onAnswered={() => setIsAnswered(true)} />
    </View>
  )
}

/** Lets those whom a page has invited answer on the page itself. */
export const OpenInvitations = ({ kind, page }: Pick<Props, 'kind' | 'page'>) => {
  const { join, coAdmin } = GroupInviteType
  const open = [...(page.inviteStatus ? [join] : []), ...(Number(page.coAdminStatus) === 1 ? [coAdmin] : [])]
  return open.map(invite_type => (
    <OpenInvitation key={invite_type} kind={kind} page={{ ...page, invite_type }} />
  ))
}

const styles = StyleSheet.create({
  invitation: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 16,
    marginHorizontal: 20,
    paddingLeft: 16,
    paddingRight: 8,
    borderRadius: 12,
    backgroundColor: AppColors.ground,
  },
  words: { ...text.smallBold, flex: 1 },
})
