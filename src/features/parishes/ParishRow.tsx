import { Children, type ReactNode, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { IconButton } from '../../components/IconButton'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Picture } from '../../components/pictures/Picture'
import { text, textScale } from '../../components/textStyles'
import { VerifiedName } from '../../components/VerificationBadge'
import { Counts } from '../../lists/cards/EntityListCard'
import { Strings } from '../../localization/Strings'
import type { ParishRecord } from '../../records/ParishRecord'
import { idOf } from '../../records/recordChange'
import { getMiles } from '../../utils/texts'
import type { AnyParish } from '../pages/ParishActions'
import { parishTimes } from '../pages/worshipTimes'

/** An address that was chosen on the map has no town of its own: it stands where the street does. */
export const placeOf = ({
  church_address_street_address: address,
  church_address_city_name: city,
  church_address_country_territory_name: country,
}: Partial<ParishRecord>) => (city ? [city, country].filter(Boolean).join(', ') : address || country || '')

interface Props {
  parish: AnyParish
  onPress: () => void
  /** For rows that can be picked. */
  isPicked?: boolean
  /** A line of its own, below the place. */
  line?: string
  /** What stands in place of the times of its services. */
  services?: string
  /** Buttons. */
  children?: ReactNode
}

/** A parish in a list, be it the app's own or one of the directory. */
export const ParishRow = ({ parish, onPress, isPicked, line, services, children }: Props) => {
  const { name, badge, userName, profilePhoto, distance }: Partial<ParishRecord> = parish
  const away = line ? '' : getMiles({ distance })
  const detail = [styles.detail, isPicked && styles.onPicked]
  const buttons = Children.toArray(children)
  const choice = isPicked !== undefined && {
    accessibilityRole: 'checkbox' as const,
    accessibilityState: { checked: isPicked },
    'aria-checked': isPicked,
  }
  return (
    <View style={[styles.card, isPicked && styles.picked]}>
      <PlatformTouchable {...choice} onPress={onPress} style={styles.head}>
        <Picture source={profilePhoto} kind="parish" style={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={text.bold}>
            <VerifiedName name={name} badge={badge} />
          </Text>
          {!!userName && <Text style={detail}>{userName}</Text>}
          <Counts counts={[placeOf(parish), away]} style={detail} />
          {!!line && <Text style={detail}>{line}</Text>}
        </View>
        {choice && (
          <Icon
            name={isPicked ? 'checkmark-circle' : 'ellipse-outline'}
            size={28}
            color={isPicked ? AppColors.appTheme : AppColors.appText}
          />
        )}
      </PlatformTouchable>
      <View style={styles.foot}>
        {services === undefined ? (
          <Times parish={parish} isPicked={isPicked} />
        ) : (
          <Text numberOfLines={1} style={detail}>
            {services || Strings.noMassTimeAvailable}
          </Text>
        )}
        {buttons.length === 1 && buttons}
      </View>
      {buttons.length > 1 && <View style={styles.buttons}>{buttons}</View>}
    </View>
  )
}

/** What surely fits beside a button. */
const short = 20

const Times = ({ parish, isPicked }: Pick<Props, 'parish' | 'isPicked'>) => {
  // The row may be given to another parish while the list moves.
  const [opened, setOpened] = useState<string | number>()
  const isOpen = opened === idOf(parish)
  const lines = parishTimes(parish)
  const [first, ...more] = lines.split('\n')
  return (
    <View style={styles.times}>
      <Icon name="time-outline" size={16} color={isPicked ? AppColors.appTheme : AppColors.appText} />
      <Text numberOfLines={isOpen ? 8 : 1} style={[styles.detail, styles.lines, isPicked && styles.onPicked]}>
        {(isOpen ? lines : first) || Strings.noMassTimeAvailable}
      </Text>
      {(more.length > 0 || first.length > short) && (
        <IconButton
          icon={isOpen ? 'chevron-up' : 'chevron-down'}
          label={`${Strings.MASSTIMES}: ${parish.name}`}
          size={18}
          color={isPicked ? AppColors.appTheme : AppColors.appText}
          aria-expanded={isOpen}
          onPress={() => setOpened(isOpen ? undefined : idOf(parish))}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginBottom: 10,
    padding: 12,
    borderRadius: 16,
    backgroundColor: AppColors.white,
  },
  picked: { backgroundColor: AppColors.appYellowButton },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 60, height: 60, borderRadius: 14, backgroundColor: AppColors.line },
  texts: { flex: 1, gap: 2 },
  detail: text.small,
  onPicked: { color: AppColors.appTheme },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12, marginTop: 10 },
  times: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 120 * textScale,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 6,
  },
  lines: { flex: 1 },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: 10,
    marginTop: 12,
  },
})
