import { AppColors } from './AppColors'

const look = (weight: 'Regular' | 'Bold', fontSize: number, lineHeight: number, color: string) => ({
  fontFamily: `Lato-${weight}`,
  fontSize,
  lineHeight,
  color,
})

/** How the app writes. A style spreads one of these and adds what is its own: `{ ...text.small, marginTop: 4 }`. */
export const text = {
  /** The headline of a step or of an empty screen. */
  large: look('Bold', 24, 31, AppColors.headerContent),
  /** Titles of screens, dialogs and sections. */
  title: look('Bold', 18, 24, AppColors.headerContent),
  /** Names, buttons, links: what stands out. */
  bold: look('Bold', 16, 22, AppColors.headerContent),
  body: look('Regular', 16, 22, AppColors.headerContent),
  smallBold: look('Bold', 14, 19, AppColors.headerContent),
  /** Second lines and hints. */
  small: look('Regular', 14, 19, AppColors.appText),
  /** Times, counts, captions of pictures. */
  tiny: look('Regular', 12, 16, AppColors.appText),
  /** Fields. Without a line height, which cuts letters off in fields of some phones. */
  input: { fontFamily: 'Lato-Regular', fontSize: 16, color: AppColors.headerContent },
  /** Some bold words inside another text. */
  strong: { fontFamily: 'Lato-Bold' },
}
