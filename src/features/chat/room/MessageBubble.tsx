import { memo } from 'react'
import { Platform, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { Picture } from '../../../components/pictures/Picture'
import { text as look } from '../../../components/textStyles'
import { Link } from '../../../components/texts/Link'
import { Unsent } from '../../../components/Unsent'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { isMe } from '../../../session/AppSingleToken'
import { showDialog } from '../../../utils/notices'
import { timeOfDay } from '../../../utils/times'
import { addressInText } from '../../../utils/webAddresses'
import type { RoomMessage } from './useRoom'

interface Props {
  message: RoomMessage
  /** Shows when it was said. */
  isTimed?: boolean
  /** Shows who says it, where that may be one of several. */
  isNamed?: boolean
  openPerson?: (id: string) => void
  again: (message: RoomMessage) => void
  takeBack: (message: RoomMessage) => void
}

/** Web addresses, and words with a number sign. */
const special = new RegExp(`(${addressInText.source}|#\\w+)`, 'i')

const Words = ({ text, isOwn }: { text: string; isOwn: boolean }) =>
  text.split(special).map((piece, i) => {
    if (i % 2 === 0) return piece
    if (piece.startsWith('#'))
      return (
        <Link key={i} onPress={() => showDialog({ text: `${Strings.pressOn}${piece}` })}>
          {piece}
        </Link>
      )
    const url = /^www/i.test(piece) ? `https://${piece}` : piece
    return (
      <Link
        key={i}
        onPress={() => NavigationService.navigate('WebPage', { url, title: url })}
        style={[styles.link, !isOwn && { color: AppColors.link }]}
      >
        {piece}
      </Link>
    )
  })

/** Who says it, for those who do not see on which side it stands. Browsers tell it of the row, phones before the text. */
const toldBy = (writer: string, text: string) =>
  Platform.OS === 'web'
    ? { row: { role: 'article', 'aria-label': writer } as const }
    : { text: { accessibilityLabel: `${writer}: ${text}` } }

/** What somebody has said, on their side; a line of the app's own stands in the middle. */
export const MessageBubble = memo(({ message, isTimed, isNamed, openPerson, again, takeBack }: Props) => {
  const { text, time, user, system, sending } = message
  if (system) return <Text style={styles.system}>{text}</Text>
  const isOwn = isMe(user._id)
  const told = toldBy(isOwn ? Strings.you : (user.name ?? ''), text)
  const picture = <Picture source={user.avatar} style={styles.picture} />
  return (
    <View {...told.row} style={[styles.row, isOwn && styles.ownRow]}>
      {!isOwn && !openPerson && picture}
      {!isOwn && openPerson && (
        // Readers and the keyboard take the title, rather than stop at each message.
        <PlatformTouchable
          aria-hidden
          accessibilityRole="none"
          tabIndex={-1}
          onPress={() => openPerson(user._id)}
        >
          {picture}
        </PlatformTouchable>
      )}
      <View style={[styles.side, isOwn && styles.ownSide]}>
        {isNamed && !isOwn && (
          <Text aria-hidden style={styles.name}>
            {user.name || ' '}
          </Text>
        )}
        <View style={[styles.bubble, isOwn ? styles.own : styles.other]}>
          <Text selectable {...told.text} style={[styles.text, isOwn && styles.ownText]}>
            <Words text={text} isOwn={isOwn} />
          </Text>
        </View>
        {sending ? (
          <Unsent written={message} again={again} remove={takeBack} />
        ) : (
          isTimed && <Text style={styles.time}>{timeOfDay(new Date(time))}</Text>
        )}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  system: { ...look.small, alignSelf: 'center', width: '75%', marginVertical: 10, textAlign: 'center' },
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 12, paddingVertical: 5 },
  ownRow: { justifyContent: 'flex-end' },
  picture: { width: 50, height: 50, borderRadius: 25, backgroundColor: AppColors.line },
  side: { flexShrink: 1, maxWidth: '78%', alignItems: 'flex-start' },
  ownSide: { alignItems: 'flex-end' },
  name: { ...look.tiny, marginBottom: 3 },
  // A long address breaks rather than leave the screen.
  bubble: { maxWidth: '100%', paddingVertical: 9, paddingHorizontal: 14, borderRadius: 18 },
  own: { borderBottomRightRadius: 0, backgroundColor: AppColors.appTheme },
  other: { borderBottomLeftRadius: 0, backgroundColor: AppColors.white },
  text: look.body,
  ownText: { color: AppColors.white },
  link: { textDecorationLine: 'underline' },
  time: { ...look.tiny, marginTop: 3 },
})
