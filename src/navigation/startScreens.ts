import type { Loader } from './onDemand'

/** The screens that the app can start with. They come with the app itself: what they import delays each start. */
export const startScreens: Record<string, Loader> = {
  Splash: () => require('../screens/shell/Splash').Splash,
  SignIn: () => require('../screens/signup/SignIn').SignIn,
  LandingPage: () => require('../screens/shell/LandingPage').LandingPage,
  Home: () => require('../screens/newsfeed/Home').Home,
}
