import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { RoundOutlineTextButton, RoundTextButton } from '../../../components/TextButton'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import { isMe } from '../../../session/AppSingleToken'
import { capitalize } from '../../../utils/texts'
import { useSending } from '../../../utils/useSending'
import { answerRequests, requestList } from '../core/chatRequests'
import type { Room } from '../core/kinds'
import type { MessageRequest } from '../core/records'
import { reported } from '../core/reported'
import { useWatched } from '../core/useWatched'

/** What stands between two who are no friends: a question to answer, or one that has not been answered well yet. */
export const RequestBar = ({ room, goBack }: { room: Room; goBack: () => void }) => {
  const { chatRoomId, name } = room
  const { isSending, send } = useSending()
  const requests = requestList(
    useWatched<Record<string, MessageRequest>>(`chatRequest/${chatRoomId}`).value ?? null,
  )
  const asked = requests
    .filter(({ requestorId, status }) => !isMe(requestorId) && status === 'pending')
    .map(({ key }) => key)
  const isAsked = asked.length > 0
  const own = requests[requests.length - 1]
  if (!isAsked && (!isMe(own?.requestorId) || own.status === 'accepted')) return null
  const answer = (status: 'accepted' | 'declined') => () =>
    send(() => reported(answerRequests(chatRoomId, asked, name, status)))
  return (
    <View accessibilityRole="alert" style={styles.bar}>
      <Text style={styles.text}>
        {isAsked
          ? Strings.acceptChat.replace('{name}', () => name)
          : own.status === 'pending'
            ? Strings.chatFeatureWillBeEnabled
            : Strings.chatDeclined}
      </Text>
      <View style={styles.choices}>
        <RoundOutlineTextButton btnText={Strings.goBack} onPress={goBack} />
        {isAsked && (
          <>
            <RoundOutlineTextButton
              btnText={capitalize(Strings.decline)}
              label={`${capitalize(Strings.decline)} ${name}`}
              disabled={isSending}
              onPress={answer('declined')}
            />
            <RoundTextButton
              btnText={capitalize(Strings.accept)}
              label={`${capitalize(Strings.accept)} ${name}`}
              disabled={isSending}
              onPress={answer('accepted')}
            />
          </>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    gap: 12,
    padding: 16,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: AppColors.white,
  },
  text: { ...text.body, textAlign: 'center' },
  choices: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10 },
})
