import { memo } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Strings } from '../localization/Strings'
import { Icon } from './Icon'

const badges = Object.freeze({ greyBadge: 1, blueBadge: 2 })
const colours: Record<number, string> = { [badges.greyBadge]: '#9aa3ae', [badges.blueBadge]: '#1d8cf8' }

interface Props {
  badge?: number | string
  style?: StyleProp<ViewStyle>
}

/** The mark behind a name. Its room stays when there is none, so that names keep their width. */
export const VerificationBadge = memo(({ badge, style }: Props) => {
  const colour = colours[Math.trunc(Number(badge)) || 0]
  return (
    <View style={[styles.badge, style]}>
      {colour && (
        <Icon name="checkmark-circle" size={16} color={colour} accessibilityLabel={Strings.verified} />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  badge: { width: 16, height: 16, marginLeft: 5, overflow: 'hidden' },
})
