import {
  ActivityIndicator,
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { Icon, type IconName } from '../Icon'
import { PlatformTouchable } from '../PlatformTouchable'
import { text } from '../textStyles'
import { colors } from './ActionSheetTheme'

type RowIcon = ImageSourcePropType | { name: IconName; color?: string }

export interface ActionRow {
  label: string
  labelStyle?: StyleProp<TextStyle>
  description?: string
  /** A picture, or an icon of the app's set. */
  icon?: RowIcon
  containerStyle?: StyleProp<ViewStyle>
  /** It is what holds now. */
  isCurrent?: boolean
}

interface Props extends ActionRow {
  onPress?: () => void
  /** Turns a spinner in the icon's place, and the row takes no presses. */
  showLoading?: boolean
}

const drawn = (icon: RowIcon) =>
  typeof icon === 'object' && 'name' in icon ? (
    <Icon name={icon.name} color={icon.color} />
  ) : (
    <Image source={icon} resizeMode="center" style={styles.picture} />
  )

/** The usual row of an action sheet. */
export const ActionsSheetAction = ({ onPress, showLoading, containerStyle, icon, ...row }: Props) => {
  const content = (
    <>
      {(showLoading || icon) && (
        <View style={styles.icon}>{showLoading ? <ActivityIndicator /> : icon && drawn(icon)}</View>
      )}
      <View style={styles.texts}>
        <Text style={[styles.label, row.labelStyle]}>{row.label}</Text>
        {!!row.description && <Text style={styles.description}>{row.description}</Text>}
      </View>
    </>
  )
  return onPress ? (
    <PlatformTouchable
      disabled={showLoading}
      aria-current={row.isCurrent}
      accessibilityState={{ selected: row.isCurrent }}
      onPress={onPress}
      style={[styles.row, containerStyle]}
    >
      {content}
    </PlatformTouchable>
  ) : (
    <View style={[styles.row, containerStyle]}>{content}</View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 12 },
  icon: { width: 24, height: 24, marginLeft: 4, marginRight: 16, justifyContent: 'center' },
  picture: { width: 24, height: 24 },
  texts: { flex: 1 },
  label: { ...text.bold, color: colors.text },
  description: { ...text.small, marginTop: 8, color: colors.grey3 },
})
