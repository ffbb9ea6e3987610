import type { StackNavigationOptions } from '@react-navigation/stack'
import { clipped } from '../components/clipped'
import { isMotionReduced } from '../utils/motion'

interface Look {
  all: StackNavigationOptions
  /** Options of single routes. */
  [key: string]: StackNavigationOptions
}

/** Every screen draws its own header. In a browser a card would grow with its lists if it were not held. */
const plain: StackNavigationOptions = { headerShown: false, cardStyle: { flex: 1, ...clipped } }
const fixed: StackNavigationOptions = { ...plain, gestureEnabled: false }

/** Cards that come up from the bottom edge and can be swiped down again. */
const rising: StackNavigationOptions = {
  ...plain,
  animation: 'slide_from_bottom',
  gestureDirection: 'vertical',
  gestureEnabled: true,
}
/** The card below stays in sight where such a screen leaves itself open. */
const open: StackNavigationOptions = { presentation: 'transparentModal' }

const landing: Look = {
  all: rising,
  // Swiped away from anywhere on the menu; other cards only from near their top.
  SettingMenu: { ...open, gestureResponseDistance: 1000 },
  BusinessDetailInfo: { gestureEnabled: false },
}

const looks: Record<string, Look> = {
  Drawer: { all: fixed },
  authStack: { all: fixed },
  selectParishStack: { all: fixed },
  ParishStack: { all: fixed },
  FacebookPageStack: { all: { ...rising, ...open } },
  LandingScreens: landing,
  ParishLanding: landing,
}

/** How the cards of a stack look, come and go. */
export const lookOf = (navigator: string): Look => looks[navigator] ?? { all: plain }

/** The same for all cards of a stack. For who wants less motion they are there at once. */
export const cardsOf = (navigator: string) => (): StackNavigationOptions => ({
  ...lookOf(navigator).all,
  ...(isMotionReduced() && { animation: 'none' }),
})
