import Ionicons from '@expo/vector-icons/Ionicons'
import { type ComponentProps, memo } from 'react'
import { AppColors } from './AppColors'

export type IconProps = Pick<
  ComponentProps<typeof Ionicons>,
  'name' | 'size' | 'color' | 'style' | 'accessibilityLabel'
>
export type IconName = IconProps['name']

/** The app's one icon set. */
export const Icon = memo(({ size = 24, color = AppColors.headerContent, ...rest }: IconProps) => (
  // Without a label it is decoration: nobody should be read its character.
  <Ionicons
    size={size}
    color={color}
    aria-hidden={!rest.accessibilityLabel}
    accessibilityRole={rest.accessibilityLabel ? 'image' : undefined}
    {...rest}
  />
))
