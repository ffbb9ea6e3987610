import { DMSans_400Regular } from '@expo-google-fonts/dm-sans/400Regular'
import { Lato_400Regular } from '@expo-google-fonts/lato/400Regular'
import { Lato_700Bold } from '@expo-google-fonts/lato/700Bold'
import { Lato_900Black } from '@expo-google-fonts/lato/900Black'
import { loadAsync } from 'expo-font'
import { Platform } from 'react-native'
import { log } from './log'

// Lato has no medium and no semi-bold weight: the nearest one stands in.
const fonts = {
  Lato: Lato_400Regular,
  'Lato-Regular': Lato_400Regular,
  'Lato-Medium': Lato_400Regular,
  'Lato-SemiBold': Lato_700Bold,
  'Lato-Bold': Lato_700Bold,
  'Lato-Black': Lato_900Black,
  'DMSans-Regular': DMSans_400Regular,
}

// In a browser a file stands for its address, and is fetched when a text first needs the font.
const announceFonts = () => {
  for (const [family, file] of Object.entries(fonts))
    document.fonts.add(new FontFace(family, `url(${file})`, { display: 'swap' }))
}

/** Brings the app's fonts. Nobody waits for them: until they are there, texts show in the system's own. */
export const loadFonts = () => {
  if (Platform.OS === 'web') announceFonts()
  else loadAsync(fonts).catch(error => log('The fonts could not be loaded', error))
}
