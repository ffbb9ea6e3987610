import { type ScreenTable, several } from '../../navigation/screenTables'

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    /** `handleMatch` hears whether the user likes the member. */
    MatchProfile: { userId: string; handleMatch?: (isLike: boolean, userId: string) => void }
  }
}

export const matchScreens: ScreenTable = {
  ...several(['MatchProfile'], async () => (await import('./matchProfile')).matchProfiles),
  ...several(['PersonalInformation', 'MorePersonalInformation'], () => import('./matchForms')),
}
