import { useRef } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { AcceptDeclineButtons } from '../../components/AcceptDeclineButtons'
import { AppColors } from '../../components/AppColors'
import { PillButton } from '../../components/TextButton'
import { Strings } from '../../localization/Strings'
import { readerFocus } from '../../platform/readerFocus'
import { FriendRequestStatus, type UserRecord } from '../../records/UserRecord'
import { isMe } from '../../session/AppSingleToken'
import { isParishAccount } from '../../session/isParishAccount'
import { useAppDispatch, useAppSelector } from '../../store/AppStore'
import { useAppEvent } from '../../utils/hooks'
import { fullName } from '../../utils/people'
import { useSending } from '../../utils/useSending'
import { ChatButton } from '../chat/ChatButton'
import { openChat } from '../chat/openChat'
import { askFriendship, type FriendRequestAction, sendFriendRequest } from './friendActions'
import { UsersListActions } from './UsersListActions'

/** What a row of people offers: to ask for friendship, to answer, to take the own request back, to write, to part. */
export const FriendButton = ({ person }: { person: UserRecord }) => {
  const dispatch = useAppDispatch()
  const id = person.userId ?? person._id
  /** The store marks one person at a time, and the user may be faster. */
  const isMarked = useAppSelector(state => state.connectReducer.selectedUserIdForFriendRequest === id)
  const { isSending, send: run } = useSending()
  const send = (status: FriendRequestAction) => () => run(() => dispatch(sendFriendRequest({ id, status })))
  const frame = useRef<View>(null)
  /** The button gives way to others. Who has pressed it by keyboard goes on from there. */
  const answer = (status: FriendRequestAction) => () =>
    run(async () => {
      await dispatch(sendFriendRequest({ id, status }))
      readerFocus.move(undefined, { current: null }, frame)
    })
  const status = person.friendStatus
    ? FriendRequestStatus.friend
    : Number(person.friendRequestStatus ?? FriendRequestStatus.none)
  const isAsked = status === FriendRequestStatus.isAsked
  // A new notice may tell of the answer.
  useAppEvent(isAsked ? 'notificationCountChanged' : undefined, () => {
    dispatch(askFriendship(id))
  })
  const name = fullName(person)
  if (isMe(id) || isParishAccount()) return null
  const isBusy = isSending || isMarked
  const faces = [
    { look: 'purple', btnText: Strings.add },
    { look: 'greyLine', btnText: Strings.Pending },
  ] as const
  const face = faces[isAsked ? 1 : 0]
  return (
    <View ref={frame} role="group" aria-label={name} style={styles.row}>
      {status === FriendRequestStatus.none || isAsked ? (
        // One button that changes its words: whoever has pressed it is still there.
        <PillButton
          {...face}
          faces={faces}
          label={`${face.btnText} ${name}`}
          isBusy={isBusy}
          onPress={send(isAsked ? 'ignore' : 'send')}
        />
      ) : isBusy ? (
        <ActivityIndicator color={AppColors.appTheme} style={styles.busy} />
      ) : status === FriendRequestStatus.asksViewer ? (
        <AcceptDeclineButtons name={name} onAccept={answer('accept')} onDecline={answer('reject')} />
      ) : (
        status === FriendRequestStatus.friend && (
          <>
            <ChatButton name={name} onPress={() => openChat(person)} />
            <UsersListActions userDetails={person} />
          </>
        )
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  busy: { minWidth: 88, minHeight: 40 },
  row: { flexDirection: 'row', maxWidth: '100%' },
})
