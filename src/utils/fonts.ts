import { Lato_400Regular } from '@expo-google-fonts/lato/400Regular'
import { Lato_700Bold } from '@expo-google-fonts/lato/700Bold'
import { loadAsync } from 'expo-font'
import { Platform } from 'react-native'
import { log } from './log'

const fonts = { 'Lato-Regular': Lato_400Regular, 'Lato-Bold': Lato_700Bold }
const icons = require('../../assets/icons/icons.ttf')

// In a browser a file stands for its address, and is fetched when a text first needs the font.
const announceFonts = () => {
  const announce = (family: string, file: string, display: FontDisplay) =>
    document.fonts.add(new FontFace(family, `url(${file})`, { display }))
  for (const [family, file] of Object.entries(fonts)) announce(family, String(file), 'swap')
  // No other font has the icons: their places stay empty until they come.
  announce('icons', icons, 'block')
}

/** Brings the app's fonts. Nobody waits for them: until they are there, texts show in the system's own. */
export const loadFonts = () => {
  if (Platform.OS === 'web') announceFonts()
  // On a phone an icon takes no room before.
  else loadAsync({ ...fonts, icons }).catch(error => log('The fonts could not be loaded', error))
}
