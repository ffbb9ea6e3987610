import type { ScreenTable } from '../../navigation/screenTables'

interface ProfileParams {
  userId?: string
  hideStatus?: boolean
}

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    MyProfile: ProfileParams
    UserProfile: ProfileParams
  }
}

export const profileScreens: ScreenTable = {}
