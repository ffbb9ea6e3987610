import { memo } from 'react'
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native'
import { Strings } from '../localization/Strings'
import { Icon } from './Icon'

const badges = Object.freeze({ greyBadge: 1, blueBadge: 2 })
const colours: Record<number, string> = { [badges.greyBadge]: '#9aa3ae', [badges.blueBadge]: '#1d8cf8' }

const colourOf = (badge: Props['badge']) => colours[Math.trunc(Number(badge)) || 0]

/** No line breaks before or after it. */
const joiner = '\u2060'

interface Props {
  badge?: number | string
  style?: StyleProp<ViewStyle>
}

/** The mark behind a name. Its room stays when there is none, so that names keep their width. */
export const VerificationBadge = memo(({ badge, style }: Props) => {
  const colour = colourOf(badge)
  return (
    <View style={[styles.badge, style]}>
      {colour && (
        <Icon
          name="checkmark-circle"
          size={16}
          color={colour}
          accessibilityLabel={Strings.verified}
          style={styles.mark}
        />
      )}
    </View>
  )
})

/** A name inside a text, and its mark, which never begins a line. */
export const VerifiedName = ({ name, badge }: { name?: string; badge?: number | string }) => (
  <>
    <Text>{name}</Text>
    {colourOf(badge) && (
      <Text style={styles.together}>
        {joiner}
        <VerificationBadge badge={badge} style={styles.inText} />
      </Text>
    )}
  </>
)

const styles = StyleSheet.create({
  // Browsers break lines before any box.
  together: { whiteSpace: 'nowrap' } as TextStyle,
  // Within a text it would take the height of its lines.
  mark: { lineHeight: 16 },
  badge: { width: 16, height: 16, marginLeft: 5, overflow: 'hidden' },
  // Phones give a box within a text no margin.
  inText: { width: 21, marginLeft: 0, paddingLeft: 5 },
})
