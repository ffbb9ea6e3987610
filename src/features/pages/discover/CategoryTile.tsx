import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { mostInBars, text } from '../../../components/textStyles'
import type { ServerRecord } from '../../../types'
import { categoryLook } from './categoryLook'

interface Props {
  category: ServerRecord
  onPress?: () => void
  disabled?: boolean
  style?: StyleProp<ViewStyle>
}

/** A category in its colour, to choose or at the head of its own screen. */
export const CategoryTile = ({ category, onPress, disabled, style }: Props) => {
  const { icon, colour } = categoryLook(category)
  return (
    <PlatformTouchable
      accessibilityRole={onPress ? 'button' : 'header'}
      accessibilityLabel={category.category_name}
      disabled={disabled || !onPress}
      onPress={onPress}
      style={[styles.tile, { backgroundColor: disabled ? AppColors.appText : colour }, style]}
    >
      <Icon name={icon} size={26} color={AppColors.white} />
      <Text numberOfLines={2} maxFontSizeMultiplier={mostInBars} style={styles.name}>
        {category.category_name}
      </Text>
    </PlatformTouchable>
  )
}

const styles = StyleSheet.create({
  tile: {
    justifyContent: 'space-between',
    gap: 10,
    minHeight: 92,
    padding: 14,
    borderRadius: 16,
    overflow: 'hidden',
  },
  name: { ...text.barButton, color: AppColors.white },
})
