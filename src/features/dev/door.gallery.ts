import { Platform } from 'react-native'
import { NavigationService } from '../../navigation/NavigationService'
import { firstScreenDrawn } from '../../navigation/openingSteps'
import { from } from '../../navigation/screenTables'
import { startScreens } from '../../startScreens'
import type { doors as none } from './door'

/** The way in on phones, which know no addresses. */
export const doors: typeof none = ['ComponentGallery']

startScreens.ComponentGallery = from('ComponentGallery', () => import('./ComponentGallery'))

// Any screen can be opened from a browser's console, and by a journey.
Object.assign(globalThis, {
  NavigationService,
  openExample: async (key: string) => (await import('./openExample')).openExample(key),
})

if (Platform.OS === 'web' && window.location.search === '?gallery')
  firstScreenDrawn.reached.then(() => NavigationService.navigate('ComponentGallery'))
