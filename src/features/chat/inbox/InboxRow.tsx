import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { Picture } from '../../../components/pictures/Picture'
import { text, textScale } from '../../../components/textStyles'
import { EllipsisText } from '../../../components/texts/EllipsisText'
import { TimeAgo } from '../../../components/texts/TimeAgo'
import { Strings } from '../../../localization/Strings'
import { useSettled } from '../../../utils/hooks'
import { settings } from '../../../utils/settings'
import { groupLineIn } from '../core/groupLines'
import { faced, useKnown } from '../core/known'
import type { ChatInboxEntry } from '../core/records'

/** The addresses that Facebook gives for pictures run out; the one with the number lasts. */
export const lastingPicture = (address: string) => {
  const [, id] = /.*[?&]asid=(\d+)(?:&|$)/.exec(address) ?? []
  return id ? `${settings.graphApi}/${id}/picture?type=large&redirect=true&width=500&height=500` : address
}

interface Props {
  entry: ChatInboxEntry
  onPress: (entry: ChatInboxEntry) => void
}

/** A conversation in the list: whom it is with, what was said last and when, and whether that waits to be read. */
export const InboxRow = ({ entry, onPress }: Props) => {
  const { text: said, time, isRead, isGroup } = entry
  const [kind, id] = faced(entry)
  // Those that fly past would ask for hundreds, and who is in sight then would wait for them.
  const isResting = useSettled(entry._id) === entry._id
  // What the other side calls itself stands in only where the server says nothing.
  const known = useKnown(kind, isResting ? [id] : [])(id)
  const name = isGroup ? entry.name || Strings.groupChat : known?.name || entry.name
  const last = (isGroup && known && groupLineIn(said, known.plainName)) || said
  // An address of the other side's own choice would tell it where the reader is.
  const picture = known?.picture ?? ''
  const isUnread = isRead !== true
  return (
    <PlatformTouchable
      accessibilityLabel={[isUnread && Strings.unreadMessage, name, last].filter(Boolean).join(', ')}
      onPress={() => onPress(entry)}
      style={styles.row}
    >
      <Picture source={lastingPicture(picture)} kind={isGroup ? 'group' : 'person'} style={styles.picture} />
      <View style={styles.texts}>
        <View style={[styles.line, styles.title]}>
          <Text numberOfLines={3} style={styles.name}>
            {name}
          </Text>
          {!!time && <TimeAgo time={new Date(time).toISOString()} />}
        </View>
        <View style={styles.line}>
          <EllipsisText style={[styles.last, isUnread && styles.unread]}>{last}</EllipsisText>
          {isUnread && <View style={styles.dot} />}
        </View>
      </View>
    </PlatformTouchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    marginTop: 8,
    padding: 12,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: AppColors.white,
  },
  picture: { width: 50, height: 50, borderRadius: 25, backgroundColor: AppColors.line },
  texts: { flex: 1, gap: 3 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  /** Large texts put the time below the name. */
  title: { flexWrap: 'wrap', rowGap: 0 },
  name: { ...text.bold, flexGrow: 1, flexShrink: 1, flexBasis: 110 * textScale },
  last: { ...text.small, flex: 1 },
  unread: { ...text.strong, color: AppColors.headerContent },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: AppColors.appRed },
})
