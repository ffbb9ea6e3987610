import { from, type Loader } from './onDemand'

/** The screens that the app can start with. They come with the app itself: what they import delays each start. */
export const startScreens: Record<string, Loader> = {
  Splash: from('Splash', () => import('../screens/shell/Splash')),
  SignIn: from('SignIn', () => import('../screens/signup/SignIn')),
  LandingPage: from('LandingPage', () => import('../screens/shell/LandingPage')),
  Home: from('Home', () => import('../screens/newsfeed/Home')),
}
