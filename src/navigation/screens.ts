import { type ComponentType, lazy } from 'react'
import type { ScreenProps } from './ScreenProps'

type Screen = ComponentType<ScreenProps<any>>

/** A screen that is loaded when its route first opens. Its module exports it under its own name. */
const from = <Name extends string>(name: Name, load: () => Promise<{ [Key in Name]: Screen }>) =>
  lazy(async () => ({ default: (await load())[name] }))

/** Screens that one module makes. */
const several = <Name extends string>(
  names: readonly Name[],
  load: () => Promise<{ [Key in Name]: Screen }>,
) => Object.fromEntries(names.map(name => [name, from(name, load)]))

/**
 * Every screen that is built, by name. A route whose screen is missing here opens a placeholder with its
 * name and a way back.
 */
export const screens: Record<string, Screen> = {
  Splash: from('Splash', () => import('../screens/shell/Splash')),
  LandingPage: from('LandingPage', () => import('../screens/shell/LandingPage')),
  UpdateRequire: from('UpdateRequire', () => import('../screens/shell/UpdateRequire')),
  ...several(
    ['MyGroupProfile', 'MyBusinessProfile', 'MyParishProfile', 'MyUserProfile'],
    () => import('../screens/shell/editions'),
  ),
  ...several(['AddGroupPostIcon', 'AddGroupPostIconActive'], () => import('../screens/shell/composeButtons')),
  Home: from('Home', () => import('../screens/newsfeed/Home')),
  SignIn: from('SignIn', () => import('../screens/signup/SignIn')),
  Signup: from('Signup', () => import('../screens/signup/Signup')),
  DateOfBirth: from('DateOfBirth', () => import('../screens/signup/DateOfBirth')),
  VerifyPhoneNumber: from('VerifyPhoneNumber', () => import('../screens/signup/passcodes/VerifyPhoneNumber')),
  VerifyOldAccount: from('VerifyOldAccount', () => import('../screens/signup/passcodes/VerifyOldAccount')),
  SignUpComplete: from('SignUpComplete', () => import('../screens/signup/SignUpComplete')),
  AddPassword: from('AddPassword', () => import('../screens/signup/passwords/AddPassword')),
  ...several(
    [
      ...(['ForgotPassword', 'VerifyIdentity', 'Verification', 'UserChangePassword'] as const),
      ...([
        'InnerForgotPassword',
        'InnerVerifyIdentity',
        'InnerVerification',
        'InnerChangePassword',
      ] as const),
    ],
    () => import('../screens/signup/passwords/passwordReset'),
  ),
  LocationOptions: from('LocationOptions', () => import('../screens/signup/location/LocationOptions')),
  FirstFourFollows: from('FirstFourFollows', () => import('../screens/signup/profile/FirstFourFollows')),
  RegistrationInfo: from('RegistrationInfo', () => import('../screens/signup/profile/RegistrationInfo')),
  RegistrationParish: from(
    'RegistrationParish',
    () => import('../screens/signup/profile/RegistrationParish'),
  ),
  RegistrationBussiness: from(
    'RegistrationBussiness',
    () => import('../screens/signup/profile/RegistrationBussiness'),
  ),
  FindPartner: from('FindPartner', () => import('../screens/signup/profile/FindPartner')),
  InstagramModel: from('InstagramModel', () => import('../screens/signup/social/InstagramModel')),
  SelectParish: from('SelectParish', () => import('../screens/parish/SelectParish')),
  PewfoldParish: from('SelectParish', () => import('../screens/parish/SelectParish')),
  WebPage: from('WebPage', () => import('../screens/web/WebPage')),
  ...(process.env.EXPO_PUBLIC_GALLERY && {
    ComponentGallery: from('ComponentGallery', () => import('../screens/dev/ComponentGallery')),
  }),
}
