import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Picture } from '../../components/pictures/Picture'
import { RoundOutlineTextButton, RoundTextButton } from '../../components/TextButton'
import { firstLetter, leftToRight, text } from '../../components/textStyles'
import { TimeAgo } from '../../components/texts/TimeAgo'
import { VerifiedName } from '../../components/VerificationBadge'
import { Strings } from '../../localization/Strings'
import type { NotificationRecord } from '../../records/NotificationRecord'
import { pageKinds } from '../../records/pageKinds'
import { useAppDispatch } from '../../store/AppStore'
import { AppEventBus } from '../../utils/AppEventBus'
import { askFirst } from '../../utils/ask'
import { useSending } from '../../utils/useSending'
import { answerRequest, questionBefore } from './answerRequest'
import { NotificationTypeCodes } from './NotificationTypeCodes'

/** Who it is about, what it says, and for an invitation, to what. */
const wordsOf = (notice: NotificationRecord, isRequest: boolean) => {
  const { type = 0, notificationTitle, prefix, suffix } = notice
  const { title, isWhole, page } = NotificationTypeCodes[type] ?? {}
  const name = [prefix, notificationTitle, suffix].filter(Boolean).join(' ')
  // Tags of a web page; a message about likes has none.
  const told = notice.notificationMessage ?? ''
  const message = /like/i.test(told) ? told : told.replace(/<\/?[^>]+(>|$)/g, '.')
  if (isWhole)
    return message.startsWith(`${name} `)
      ? { name, said: message.slice(name.length + 1) }
      : { name: '', said: message }
  return isRequest && title
    ? { name, said: String(Strings[title]).toLowerCase(), details: page && message }
    : { name, said: message }
}

/** Only one answer goes out, whichever button is pressed next. */
const AnswerButtons = ({ notice, about }: { notice: NotificationRecord; about: string }) => {
  const dispatch = useAppDispatch()
  const { isSending, send } = useSending()
  // The row goes once its list has been asked for again.
  const [isAnswered, setIsAnswered] = useState(false)
  const press = (accepts: boolean) => () => {
    const answer = answerRequest(notice, accepts)
    if (!answer) return
    const run = async () => {
      const { outcome } = await dispatch(answer)
      if (outcome === 'ok') setIsAnswered(true)
      // Perhaps it was answered before, or has been just now.
      else AppEventBus.emit('reloadFriendRequests')
    }
    askFirst(questionBefore(notice, accepts), () => send(run))
  }
  const button = (word: string, accepts: boolean) => ({
    btnText: word.toUpperCase(),
    label: `${word} ${about}`,
    disabled: isSending || isAnswered,
    onPress: press(accepts),
  })
  return (
    <View style={styles.buttons}>
      <RoundTextButton {...button(Strings.accept, true)} />
      <RoundOutlineTextButton {...button(Strings.decline, false)} />
    </View>
  )
}

interface Props {
  notice: NotificationRecord
  /** Asks for an answer. */
  isRequest: boolean
  onPress: () => void
}

/** A notice or a request, wherever one is listed. */
export const NotificationCard = ({ notice, isRequest, onPress }: Props) => {
  const { profilePic, created_at, readStatus, badge } = notice
  const { asks, page } = NotificationTypeCodes[notice.type ?? 0] ?? {}
  const { name, said, details } = wordsOf(notice, isRequest)
  const isFromPage = asks === 'toRun' || asks === 'toJoin'
  return (
    <View style={styles.card}>
      <PlatformTouchable onPress={onPress} style={styles.row}>
        <Picture
          source={profilePic}
          kind={isFromPage && page ? pageKinds[page].standIn : 'person'}
          style={styles.picture}
        />
        <View style={styles.texts}>
          <Text style={[text.body, leftToRight]}>
            {firstLetter}
            {!!name && (
              <Text style={text.bold}>
                <VerifiedName name={name} badge={isRequest ? badge : undefined} />{' '}
              </Text>
            )}
            {said}
          </Text>
          {!!details && <Text style={text.small}>{details}</Text>}
          {created_at && <TimeAgo time={created_at} />}
        </View>
        {!isRequest && readStatus === 0 && (
          <View accessible accessibilityLabel={Strings.unread} style={styles.dot} />
        )}
      </PlatformTouchable>
      {isRequest && (
        <AnswerButtons key={notice._id} notice={notice} about={`${name} ${details || said}`.trim()} />
      )}
    </View>
  )
}

const picture = 48
const gap = 12

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginTop: 8,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: AppColors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap, padding: gap },
  picture: { width: picture, height: picture, borderRadius: 8, backgroundColor: AppColors.line },
  texts: { flex: 1, gap: 2 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: AppColors.link },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    paddingLeft: picture + 2 * gap,
    paddingBottom: gap,
  },
})
