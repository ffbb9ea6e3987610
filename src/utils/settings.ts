import Constants from 'expo-constants'
import { Platform } from 'react-native'

/**
 * The build's settings. Each comes from an EXPO_PUBLIC_ variable (the bundler only fills in names
 * that are written out) and falls back to a value that works with the local server.
 */
const localServer = () => {
  if (Platform.OS === 'web' && typeof window !== 'undefined' && window.location)
    return `${window.location.origin}/`
  // A phone reaches the computer that bundles the app under the address it got the app from.
  const { hostUri, extra } = Constants.expoConfig ?? {}
  return `http://${hostUri?.split(':')[0] ?? 'localhost'}:${extra?.serverPort ?? 3001}/`
}

/** The one kind that ends with a slash. */
const serverAt = (address: string) => address.replace(/\/*$/, '/')
const server = serverAt(process.env.EXPO_PUBLIC_SERVER || localServer())
/** An outside party, without a slash at the end. The local server plays it under this path. */
const outside = (address: string | undefined, path: string) =>
  (address || `${server}outside/${path}`).replace(/\/+$/, '')

const storage = outside(process.env.EXPO_PUBLIC_STORAGE, 'storage')

export const settings = {
  server,
  stagingServer: serverAt(process.env.EXPO_PUBLIC_STAGING_SERVER || 'https://staging.pewfold.example:3001'),

  makerSite: outside(process.env.EXPO_PUBLIC_MAKER_SITE, 'site'),
  claimSite: outside(process.env.EXPO_PUBLIC_CLAIM_SITE, 'site'),
  stagingClaimSite: outside(process.env.EXPO_PUBLIC_STAGING_CLAIM_SITE, 'site'),
  givingPortal: outside(process.env.EXPO_PUBLIC_GIVING_PORTAL, 'giving'),
  stagingGivingPortal: outside(process.env.EXPO_PUBLIC_STAGING_GIVING_PORTAL, 'giving'),
  adminPanel: outside(process.env.EXPO_PUBLIC_ADMIN_PANEL, 'admin'),
  bankPaymentSite: outside(process.env.EXPO_PUBLIC_BANK_PAYMENT_SITE, 'bank'),
  /** What a parish shows to those who want to give. */
  donationPage: outside(process.env.EXPO_PUBLIC_DONATION_PAGE, 'site/donation'),
  /** The messaging service's page with the help conversation. */
  helpDesk: outside(process.env.EXPO_PUBLIC_HELP_DESK, 'help-desk'),
  /** The app's icon, for posts that are shared elsewhere and have neither a link nor a picture. */
  defaultSharePictureUrl: process.env.EXPO_PUBLIC_DEFAULT_SHARE_PICTURE || `${server}favicon.ico`,
  placeholderPage: outside(process.env.EXPO_PUBLIC_PLACEHOLDER_PAGE, 'site/page-not-found'),
  shareLink: outside(process.env.EXPO_PUBLIC_SHARE_LINK, 'site/get-the-app'),
  appStorePage: outside(process.env.EXPO_PUBLIC_APP_STORE_PAGE, 'stores/us/app/pewfold/id1000000001?ls=1'),
  playStorePage: outside(
    process.env.EXPO_PUBLIC_PLAY_STORE_PAGE,
    'stores/store/apps/details?id=com.pewfold.app&hl=en_US',
  ),

  /** The card processor, and the key by which it knows the app. */
  stripeApi: outside(process.env.EXPO_PUBLIC_STRIPE_API, 'stripe'),
  stripeKey: process.env.EXPO_PUBLIC_STRIPE_KEY || 'pk_local_cards',
  wepaySite: outside(process.env.EXPO_PUBLIC_WEPAY_SITE, 'wepay'),
  wepayApi: outside(process.env.EXPO_PUBLIC_WEPAY_API, 'wepay'),
  stagingWepayApi: outside(process.env.EXPO_PUBLIC_STAGING_WEPAY_API, 'wepay'),
  instagramApi: outside(process.env.EXPO_PUBLIC_INSTAGRAM_API, 'instagram'),
  twitterApi: outside(process.env.EXPO_PUBLIC_TWITTER_API, 'twitter'),
  graphApi: outside(process.env.EXPO_PUBLIC_GRAPH_API, 'facebook'),
  /** Finds places by what is typed; the other one tells the address of a point. */
  placesApi: outside(process.env.EXPO_PUBLIC_PLACES_API, 'maps'),
  addressApi: outside(process.env.EXPO_PUBLIC_ADDRESS_API, 'maps'),
  massTimesApi: outside(process.env.EXPO_PUBLIC_MASS_TIMES_API, 'masstimes'),
  /** A list of pictures with their names. */
  entertainmentPictures: outside(process.env.EXPO_PUBLIC_ENTERTAINMENT_PICTURES, 'pictures'),
  storage,
  linkService: outside(process.env.EXPO_PUBLIC_LINK_SERVICE, 'links'),
  /** Reads pages of other sites for browsers, which may not. */
  pageReader: outside(process.env.EXPO_PUBLIC_PAGE_READER, 'reader'),
  videoStills: outside(process.env.EXPO_PUBLIC_VIDEO_STILLS, 'youtube'),
  videoPlayer: outside(process.env.EXPO_PUBLIC_VIDEO_PLAYER, 'youtube/embed'),
  /** The hosted page that plays a Vimeo video. */
  vimeoPlayerPageUrl: outside(process.env.EXPO_PUBLIC_VIMEO_PLAYER_PAGE, 'vimeo/player'),

  googleAPIKey: process.env.EXPO_PUBLIC_GOOGLE_API_KEY || 'local-google-key',
  /** Phones draw Google's map with it, and without it the tiles that browsers always show. */
  hasMapsKey: !!process.env.EXPO_PUBLIC_GOOGLE_API_KEY,
  mapTiles: outside(process.env.EXPO_PUBLIC_MAP_TILES, 'maps/tiles/{z}/{x}/{y}.png'),
  /** The advertising service's name for the place between the posts; without it, test advertisements show. */
  feedAdUnit:
    Platform.select({
      android: process.env.EXPO_PUBLIC_ANDROID_FEED_AD_UNIT,
      ios: process.env.EXPO_PUBLIC_IOS_FEED_AD_UNIT,
    }) ?? '',
  /** Where the analytics service takes events, its keys included. Without it nothing is counted. */
  analytics: process.env.EXPO_PUBLIC_ANALYTICS || '',

  google: {
    clientId:
      Platform.select({
        android: process.env.EXPO_PUBLIC_ANDROID_GOOGLE_CLIENT_ID,
        ios: process.env.EXPO_PUBLIC_IOS_GOOGLE_CLIENT_ID,
        web: process.env.EXPO_PUBLIC_WEB_GOOGLE_CLIENT_ID,
      }) || 'local-google',
    authorize: outside(process.env.EXPO_PUBLIC_GOOGLE_AUTHORIZE, 'google/authorize'),
    token: outside(process.env.EXPO_PUBLIC_GOOGLE_TOKEN, 'google/token'),
    profile: outside(process.env.EXPO_PUBLIC_GOOGLE_PROFILE, 'google/me'),
  },
  facebook: {
    clientId: process.env.EXPO_PUBLIC_FACEBOOK_CLIENT_ID || 'local-facebook',
    authorize: outside(process.env.EXPO_PUBLIC_FACEBOOK_AUTHORIZE, 'facebook/authorize'),
    share: outside(process.env.EXPO_PUBLIC_FACEBOOK_SHARE, 'facebook/dialog/share'),
  },
  instagram: {
    clientId: process.env.EXPO_PUBLIC_INSTAGRAM_CLIENT_ID || 'local-instagram',
    authorize: outside(process.env.EXPO_PUBLIC_INSTAGRAM_AUTHORIZE, 'instagram/authorize'),
    // Registered letter for letter.
    redirect: process.env.EXPO_PUBLIC_INSTAGRAM_REDIRECT || outside('', 'instagram/done'),
    home: outside(process.env.EXPO_PUBLIC_INSTAGRAM_HOME, 'instagram'),
  },
  /** The service that tells people from programs. Its key is registered for the host of `base`, and for the web app's. */
  robotCheck: {
    siteKey: process.env.EXPO_PUBLIC_ROBOT_CHECK_KEY || 'local-robot-check',
    base: serverAt(process.env.EXPO_PUBLIC_ROBOT_CHECK_BASE || server),
    script: outside(process.env.EXPO_PUBLIC_ROBOT_CHECK_SCRIPT, 'robot-check/api.js'),
  },

  /** The chat's realtime database. With an emulator address the client talks to that instead of the cloud. */
  chat: {
    apiKey: process.env.EXPO_PUBLIC_CHAT_API_KEY || 'local-chat-key',
    authDomain: process.env.EXPO_PUBLIC_CHAT_AUTH_DOMAIN || 'pewfold-local.example',
    databaseURL: process.env.EXPO_PUBLIC_CHAT_DATABASE || 'https://chat.pewfold-local.example',
    stagingDatabaseURL:
      process.env.EXPO_PUBLIC_STAGING_CHAT_DATABASE || 'https://chat.pewfold-staging.example',
    projectId: process.env.EXPO_PUBLIC_CHAT_PROJECT || 'pewfold-local',
    storageBucket: process.env.EXPO_PUBLIC_CHAT_BUCKET || 'pewfold-local',
    messagingSenderId: process.env.EXPO_PUBLIC_CHAT_SENDER || '000000000000',
    emulator: process.env.EXPO_PUBLIC_CHAT_EMULATOR ?? (process.env.EXPO_PUBLIC_CHAT_DATABASE ? '' : server),
  },

  /** Stock pictures that the server hands out for people without one: they count as no picture. */
  defaultPictures: (
    process.env.EXPO_PUBLIC_DEFAULT_PICTURES ||
    ['img_1548785964533.jpg', 'img_1561469192.jpg'].map(name => `${storage}/${name}`).join()
  ).split(','),
}
