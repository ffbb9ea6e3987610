import { Platform } from 'react-native'
import { NavigationService } from '../../navigation/NavigationService'
import { firstScreenDrawn } from '../../navigation/openingSteps'
import { from } from '../../navigation/screenTables'
import { startScreens } from '../../startScreens'

startScreens.ComponentGallery = from('ComponentGallery', () => import('./ComponentGallery'))

// Any screen can be opened from a browser's console, and by a journey.
Object.assign(globalThis, {
  NavigationService,
  openExample: async (key: string) => (await import('./openExample')).openExample(key),
})

if (Platform.OS === 'web' && window.location.search === '?gallery')
  firstScreenDrawn.reached.then(() => NavigationService.navigate('ComponentGallery'))
