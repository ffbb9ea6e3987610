import { from, type ScreenTable, several } from '../../navigation/screenTables'

/** The page that an edition is for. */
interface EditionParams {
  id?: string
  /** The home of the account of that parish. */
  isParishLogin?: boolean
}

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    LandingPage: EditionParams
    MyGroupProfile: EditionParams
    MyBusinessProfile: EditionParams
    MyParishProfile: EditionParams
  }
}

export const shellScreens: ScreenTable = {
  UpdateRequire: from('UpdateRequire', () => import('./UpdateRequire')),
  ...several(
    ['MyGroupProfile', 'MyBusinessProfile', 'MyParishProfile', 'MyUserProfile'],
    () => import('./editions'),
  ),
  ...several(['AddGroupPostIcon', 'AddGroupPostIconActive'], () => import('./composeScreens')),
}
