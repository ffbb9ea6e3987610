import { PixelRatio, Platform } from 'react-native'
import { AppColors } from './AppColors'

/** The size that a browser's user wants. Firefox tells nobody of a smallest size, which only the letters then have. */
const sizeInBrowser = () => {
  const letter = document.createElement('div')
  letter.style.cssText = 'position: absolute; font-size: 1px; line-height: 1'
  letter.textContent = 'x'
  document.body.append(letter)
  const smallest = letter.offsetHeight
  letter.remove()
  return Math.max(Number.parseFloat(getComputedStyle(document.documentElement).fontSize), smallest)
}

/** How large the user wants texts. Phones enlarge them by themselves; a browser tells by the size of its own. */
export const textScale = Platform.OS === 'web' ? sizeInBrowser() / 16 || 1 : PixelRatio.getFontScale()
const scaled = (size: number, most = Number.POSITIVE_INFINITY) =>
  Platform.OS === 'web' ? size * Math.min(textScale, most) : size
/** How far texts grow in bars and below icons, where no room can be made: their `maxFontSizeMultiplier`. */
export const mostInBars = 1.4

/** In a browser, the system's own font stands in until Lato is there: a browser's would have serifs. */
const lato = (weight: 'Regular' | 'Bold') =>
  Platform.OS === 'web' ? `Lato-${weight}, system-ui, sans-serif` : `Lato-${weight}`

/** For sentences of the app, which may begin with a name in Arabic or Hebrew. */
export const leftToRight = { writingDirection: 'ltr' } as const
/** Stands first in such a sentence: Android goes by the first letter alone, and this one is not seen. */
export const firstLetter = Platform.OS === 'android' && '\u200e'

const look = (
  weight: 'Regular' | 'Bold',
  fontSize: number,
  lineHeight: number,
  color: string,
  most?: number,
) => ({
  fontFamily: lato(weight),
  fontSize: scaled(fontSize, most),
  lineHeight: scaled(lineHeight, most),
  color,
  // In a browser, a word that is longer than its row would else run out of it.
  minWidth: 0,
  // Names stand beside their picture in every script. What members write otherwise has its own direction.
  ...(weight === 'Bold' && leftToRight),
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
  /** Titles and buttons of bars, and captions of icons, which also take `mostInBars`. */
  bar: look('Bold', 18, 24, AppColors.headerContent, mostInBars),
  barButton: look('Bold', 14, 19, AppColors.headerContent, mostInBars),
  caption: look('Regular', 12, 16, AppColors.appText, mostInBars),
  /** Fields. Without a line height, which cuts letters off in fields of some phones. */
  input: { fontFamily: lato('Regular'), fontSize: scaled(16), color: AppColors.headerContent },
  /** Some bold words inside another text. */
  strong: { fontFamily: lato('Bold') },
}
