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

const server = (process.env.EXPO_PUBLIC_SERVER ?? localServer()).replace(/\/*$/, '/')
/** Outside parties that the local server plays stand under this path of it. */
const played = (name: string) => `${server}outside/${name}`

export const settings = {
  server,
  stagingServer: process.env.EXPO_PUBLIC_STAGING_SERVER ?? 'https://staging.pewfold.example:3001/',

  makerSite: process.env.EXPO_PUBLIC_MAKER_SITE ?? played('site'),
  claimSite: process.env.EXPO_PUBLIC_CLAIM_SITE ?? played('site'),
  stagingClaimSite: process.env.EXPO_PUBLIC_STAGING_CLAIM_SITE ?? played('site'),
  givingPortal: process.env.EXPO_PUBLIC_GIVING_PORTAL ?? played('giving'),
  stagingGivingPortal: process.env.EXPO_PUBLIC_STAGING_GIVING_PORTAL ?? played('giving'),
  adminPanel: process.env.EXPO_PUBLIC_ADMIN_PANEL ?? played('admin'),
  bankPaymentSite: process.env.EXPO_PUBLIC_BANK_PAYMENT_SITE ?? played('bank'),
  /** What a parish shows to those who want to give. */
  donationPage: process.env.EXPO_PUBLIC_DONATION_PAGE ?? played('site/donation'),
  /** The messaging service's page with the help conversation. */
  helpDesk: process.env.EXPO_PUBLIC_HELP_DESK ?? played('help-desk'),
  /** The app's icon, for posts that are shared elsewhere and have neither a link nor a picture. */
  defaultSharePictureUrl: process.env.EXPO_PUBLIC_DEFAULT_SHARE_PICTURE ?? `${server}favicon.ico`,
  placeholderPage: process.env.EXPO_PUBLIC_PLACEHOLDER_PAGE ?? played('site/page-not-found'),
  shareLink: process.env.EXPO_PUBLIC_SHARE_LINK ?? played('site/get-the-app'),
  appStorePage: process.env.EXPO_PUBLIC_APP_STORE_PAGE ?? played('stores/us/app/pewfold/id1000000001?ls=1'),
  playStorePage:
    process.env.EXPO_PUBLIC_PLAY_STORE_PAGE ??
    played('stores/store/apps/details?id=com.pewfold.app&hl=en_US'),

  /** The card processor, and the key by which it knows the app. */
  stripeApi: process.env.EXPO_PUBLIC_STRIPE_API ?? played('stripe'),
  stripeKey: process.env.EXPO_PUBLIC_STRIPE_KEY ?? 'pk_local_cards',
  wepaySite: process.env.EXPO_PUBLIC_WEPAY_SITE ?? played('wepay'),
  wepayApi: process.env.EXPO_PUBLIC_WEPAY_API ?? played('wepay'),
  stagingWepayApi: process.env.EXPO_PUBLIC_STAGING_WEPAY_API ?? played('wepay'),
  instagramApi: process.env.EXPO_PUBLIC_INSTAGRAM_API ?? played('instagram'),
  twitterApi: process.env.EXPO_PUBLIC_TWITTER_API ?? played('twitter'),
  graphApi: process.env.EXPO_PUBLIC_GRAPH_API ?? played('facebook'),
  placesApi: process.env.EXPO_PUBLIC_PLACES_API ?? played('maps'),
  massTimesApi: process.env.EXPO_PUBLIC_MASS_TIMES_API ?? played('masstimes'),
  /** A list of pictures with their names. */
  entertainmentPictures: process.env.EXPO_PUBLIC_ENTERTAINMENT_PICTURES ?? played('pictures'),
  storage: process.env.EXPO_PUBLIC_STORAGE ?? played('storage'),
  linkService: process.env.EXPO_PUBLIC_LINK_SERVICE ?? played('links'),
  /** Reads pages of other sites for browsers, which may not. */
  pageReader: process.env.EXPO_PUBLIC_PAGE_READER ?? played('reader'),
  videoStills: process.env.EXPO_PUBLIC_VIDEO_STILLS ?? played('youtube'),
  videoPlayer: process.env.EXPO_PUBLIC_VIDEO_PLAYER ?? played('youtube/embed'),
  /** The hosted page that plays a Vimeo video. */
  vimeoPlayerPageUrl: process.env.EXPO_PUBLIC_VIMEO_PLAYER_PAGE ?? played('vimeo/player'),

  googleAPIKey: process.env.EXPO_PUBLIC_GOOGLE_API_KEY ?? 'local-google-key',
  /** Phones draw Google's map with it, and without it the tiles that browsers always show. */
  hasMapsKey: !!process.env.EXPO_PUBLIC_GOOGLE_API_KEY,
  mapTiles: process.env.EXPO_PUBLIC_MAP_TILES ?? played('maps/tiles/{z}/{x}/{y}.png'),
  /** The advertising service's name for the place between the posts; without it, test advertisements show. */
  feedAdUnit:
    Platform.select({
      android: process.env.EXPO_PUBLIC_ANDROID_FEED_AD_UNIT,
      ios: process.env.EXPO_PUBLIC_IOS_FEED_AD_UNIT,
    }) ?? '',
  /** Where the analytics service takes events, its keys included. Without it nothing is counted. */
  analytics: process.env.EXPO_PUBLIC_ANALYTICS ?? '',

  google: {
    clientId:
      Platform.select({
        android: process.env.EXPO_PUBLIC_ANDROID_GOOGLE_CLIENT_ID,
        ios: process.env.EXPO_PUBLIC_IOS_GOOGLE_CLIENT_ID,
        web: process.env.EXPO_PUBLIC_WEB_GOOGLE_CLIENT_ID,
      }) ?? 'local-google',
    authorize: process.env.EXPO_PUBLIC_GOOGLE_AUTHORIZE ?? played('google/authorize'),
    token: process.env.EXPO_PUBLIC_GOOGLE_TOKEN ?? played('google/token'),
    profile: process.env.EXPO_PUBLIC_GOOGLE_PROFILE ?? played('google/me'),
  },
  facebook: {
    clientId: process.env.EXPO_PUBLIC_FACEBOOK_CLIENT_ID ?? 'local-facebook',
    authorize: process.env.EXPO_PUBLIC_FACEBOOK_AUTHORIZE ?? played('facebook/authorize'),
    share: process.env.EXPO_PUBLIC_FACEBOOK_SHARE ?? played('facebook/dialog/share'),
  },
  instagram: {
    clientId: process.env.EXPO_PUBLIC_INSTAGRAM_CLIENT_ID ?? 'local-instagram',
    authorize: process.env.EXPO_PUBLIC_INSTAGRAM_AUTHORIZE ?? played('instagram/authorize'),
    redirect: process.env.EXPO_PUBLIC_INSTAGRAM_REDIRECT ?? played('instagram/done'),
    home: process.env.EXPO_PUBLIC_INSTAGRAM_HOME ?? played('instagram'),
  },
  robotCheck: {
    siteKey: process.env.EXPO_PUBLIC_ROBOT_CHECK_KEY ?? 'local-robot-check',
    page: process.env.EXPO_PUBLIC_ROBOT_CHECK_PAGE ?? played('robot-check'),
  },

  /** The chat's realtime database. With an emulator address the client talks to that instead of the cloud. */
  chat: {
    apiKey: process.env.EXPO_PUBLIC_CHAT_API_KEY ?? 'local-chat-key',
    authDomain: process.env.EXPO_PUBLIC_CHAT_AUTH_DOMAIN ?? 'pewfold-local.example',
    databaseURL: process.env.EXPO_PUBLIC_CHAT_DATABASE ?? 'https://chat.pewfold-local.example',
    stagingDatabaseURL:
      process.env.EXPO_PUBLIC_STAGING_CHAT_DATABASE ?? 'https://chat.pewfold-staging.example',
    projectId: process.env.EXPO_PUBLIC_CHAT_PROJECT ?? 'pewfold-local',
    storageBucket: process.env.EXPO_PUBLIC_CHAT_BUCKET ?? 'pewfold-local',
    messagingSenderId: process.env.EXPO_PUBLIC_CHAT_SENDER ?? '000000000000',
    emulator: process.env.EXPO_PUBLIC_CHAT_EMULATOR ?? (process.env.EXPO_PUBLIC_CHAT_DATABASE ? '' : server),
  },

  /** Stock pictures that the server hands out for people without one: they count as no picture. */
  defaultPictures: (
    process.env.EXPO_PUBLIC_DEFAULT_PICTURES ??
    `${played('storage')}/img_1548785964533.jpg,${played('storage')}/img_1561469192.jpg`
  ).split(','),
}
