import Ionicons from '@expo/vector-icons/Ionicons'
import type { ComponentProps } from 'react'
import { AppColors } from './AppColors'

export type IconName = ComponentProps<typeof Ionicons>['name']

/** The app's one icon set. */
export const Icon = ({
  name,
  size = 24,
  color = AppColors.headerContent,
  ...rest
}: ComponentProps<typeof Ionicons>) => (
  // Without a label it is decoration: nobody should be read its character.
  <Ionicons
    name={name}
    size={size}
    color={color}
    aria-hidden={!rest.accessibilityLabel}
    accessibilityRole={rest.accessibilityLabel ? 'image' : undefined}
    {...rest}
  />
)
