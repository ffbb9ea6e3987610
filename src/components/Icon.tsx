import createIconSet from '@expo/vector-icons/createIconSet'
import { type ComponentProps, memo } from 'react'
import icons from '../../assets/icons/icons.json'
import { AppColors } from './AppColors'

/** The icons that the app's font has: `scripts/draw-icons.ts` adds those that are new in the code. */
export type IconName = keyof typeof icons

const FontIcon = createIconSet(icons, 'icons', require('../../assets/icons/icons.ttf'))

export type IconProps = Pick<
  ComponentProps<typeof FontIcon>,
  'name' | 'size' | 'color' | 'style' | 'accessibilityLabel'
>

/** The app's one icon set. */
export const Icon = memo(({ size = 24, color = AppColors.headerContent, ...rest }: IconProps) => (
  // Without a label it is decoration: nobody should be read its character.
  <FontIcon
    size={size}
    color={color}
    aria-hidden={!rest.accessibilityLabel}
    accessibilityRole={rest.accessibilityLabel ? 'image' : undefined}
    {...rest}
  />
))
