import type { ComponentType } from 'react'
import { from, type Loader } from './onDemand'

/** Screens that one module makes. */
const several = <Name extends string>(
  names: readonly Name[],
  load: () => Promise<{ [Key in Name]: ComponentType<any> }>,
): Record<string, Loader> => Object.fromEntries(names.map(name => [name, from(name, load)]))

/**
 * Every screen that is built, by name, but those of `startScreens`. In a browser they come in a second file. A
 * route whose screen is missing here opens a placeholder with its name and a way back.
 */
export const screens: Record<string, Loader> = {
  UpdateRequire: from('UpdateRequire', () => import('../screens/shell/UpdateRequire')),
  ...several(
    ['MyGroupProfile', 'MyBusinessProfile', 'MyParishProfile', 'MyUserProfile'],
    () => import('../screens/shell/editions'),
  ),
  ...several(['AddGroupPostIcon', 'AddGroupPostIconActive'], () => import('../screens/shell/composeButtons')),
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
