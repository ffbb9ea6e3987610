import type { ScreenTable } from './navigation/screenTables'

/** The screens that the app can start with. They come with the app itself: what they import delays each start. */
export const startScreens: ScreenTable = {
  Splash: () => require('./features/shell/Splash').Splash,
  SignIn: () => require('./features/signup/SignIn').SignIn,
  LandingPage: () => require('./features/shell/LandingPage').LandingPage,
  Home: () => require('./features/newsfeed/Home').Home,
}
