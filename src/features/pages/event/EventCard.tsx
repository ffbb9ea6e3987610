import { LinearGradient } from 'expo-linear-gradient'
import { memo, type ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { text } from '../../../components/textStyles'
import { VerifiedName } from '../../../components/VerificationBadge'
import { Counts } from '../../../lists/cards/EntityListCard'
import { Strings } from '../../../localization/Strings'
import { openEntity } from '../../../navigation/openEntity'
import type { EventRecord } from '../../../records/EventRecord'
import { getEndorsements, getMiles } from '../../../utils/texts'
import { leafOf } from './whenText'

/** The colours of the calendar's leaf, in turn. */
const colours = [
  ['#6019a5', '#8a4fd0'],
  ['#1f6f8b', '#3f9ab8'],
  ['#8a3b12', '#b8622f'],
  ['#2e6b3a', '#4f9a5e'],
  ['#8c1d55', '#b94a80'],
] as const
const featured = [AppColors.appHeaderTop, AppColors.appHeaderBottom] as const

interface Props {
  event: EventRecord & { featuredEvent?: boolean }
  /** Its place in the list. */
  index: number
  detailAction: (event: EventRecord) => void
  /** What the user can do with it. */
  children?: ReactNode
}

/** An event among others, with the day on a calendar's leaf. */
export const EventCard = memo(({ event, index, detailAction, children }: Props) => {
  const { month, day, time } = leafOf(event)
  return (
    <View style={[styles.card, event.featuredEvent && styles.featured]}>
      <LinearGradient
        colors={event.featuredEvent ? featured : colours[index % colours.length]}
        style={styles.leaf}
      >
        <Text style={styles.month}>{month}</Text>
        <Text style={styles.day}>{day}</Text>
        {!!time && <Text style={styles.time}>{time}</Text>}
      </LinearGradient>
      <PlatformTouchable
        accessibilityLabel={event.eventName}
        onPress={() => detailAction(event)}
        style={styles.texts}
      >
        <Text numberOfLines={2} style={text.bold}>
          <VerifiedName name={event.eventName} badge={event.badge} />
        </Text>
        <Text numberOfLines={1} style={text.small}>
          {event.userName}
        </Text>
        <Counts counts={[getMiles(event), getEndorsements(event)]} />
        <Text numberOfLines={2} style={text.small}>
          {event.eventAddress || Strings.location}
        </Text>
      </PlatformTouchable>
      <View style={styles.control}>{children}</View>
    </View>
  )
})

/** An event in a list without buttons. Its day gives the colour. */
export const eventRow = (event: EventRecord) => (
  <EventCard
    event={event}
    index={new Date(event.eventStartDate ?? 0).getDate()}
    detailAction={({ _id }) => openEntity('event', _id)}
  />
)

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    marginHorizontal: 16,
    marginTop: 10,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: AppColors.white,
  },
  featured: { borderWidth: 1, borderColor: AppColors.appHeaderTop },
  leaf: { width: 76, alignItems: 'center', justifyContent: 'center', paddingVertical: 20 },
  month: { ...text.smallBold, color: AppColors.white },
  day: { ...text.large, color: AppColors.white },
  time: { ...text.tiny, color: AppColors.white, textAlign: 'center' },
  texts: { flex: 1, gap: 2, paddingVertical: 10, paddingLeft: 12 },
  control: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
})
