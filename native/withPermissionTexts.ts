import type { ConfigPlugin } from 'expo/config-plugins'

/** What iOS shows when it asks for a permission, by its key and in each language of the app. */
const texts = {
  NSCameraUsageDescription: {
    en: 'Pewfold uses the camera for the pictures and videos that you add to posts, pages and chats.',
    es: 'Pewfold usa la cámara para las fotos y los videos que añades a publicaciones, páginas y chats.',
    fil: 'Ginagamit ng Pewfold ang camera para sa mga larawan at video na idinadagdag mo sa mga post, page at chat.',
  },
  NSLocationWhenInUseUsageDescription: {
    en: 'Pewfold uses your location to show parishes, groups, businesses and events near you.',
    es: 'Pewfold usa tu ubicación para mostrarte parroquias, grupos, negocios y eventos cercanos.',
    fil: 'Ginagamit ng Pewfold ang lokasyon mo para ipakita ang mga parokya, grupo, negosyo at event na malapit sa iyo.',
  },
  NSMicrophoneUsageDescription: {
    en: 'Pewfold uses the microphone for the sound of the videos that you record.',
    es: 'Pewfold usa el micrófono para el sonido de los videos que grabas.',
    fil: 'Ginagamit ng Pewfold ang mikropono para sa tunog ng mga video na kinukunan mo.',
  },
  // The app never asks for it. Apple wants a text all the same: the package that finds the position could.
  NSMotionUsageDescription: {
    en: 'Pewfold does not use the data of your movements.',
    es: 'Pewfold no usa los datos de tus movimientos.',
    fil: 'Hindi ginagamit ng Pewfold ang data ng mga galaw mo.',
  },
  NSPhotoLibraryAddUsageDescription: {
    en: 'Pewfold saves pictures and videos to your photos when you share them.',
    es: 'Pewfold guarda fotos y videos en tu fototeca cuando los compartes.',
    fil: 'Sine-save ng Pewfold ang mga larawan at video sa iyong photo library kapag ibinabahagi mo ang mga ito.',
  },
  NSPhotoLibraryUsageDescription: {
    en: 'Pewfold opens your photos so that you can add them to posts, pages and chats.',
    es: 'Pewfold abre tus fotos para que puedas añadirlas a publicaciones, páginas y chats.',
    fil: 'Binubuksan ng Pewfold ang mga larawan mo para maidagdag mo ang mga ito sa mga post, page at chat.',
  },
}

const inLanguage = (language: 'en' | 'es' | 'fil') =>
  Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, text[language]]))

const withPermissionTexts: ConfigPlugin = config => ({
  ...config,
  locales: { es: { ios: inLanguage('es') }, fil: { ios: inLanguage('fil') } },
  ios: {
    ...config.ios,
    infoPlist: { ...inLanguage('en'), CFBundleLocalizations: ['en', 'es', 'fil'], ...config.ios?.infoPlist },
  },
})
export default withPermissionTexts
