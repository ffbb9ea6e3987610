import { from, type ScreenTable } from '../../navigation/screenTables'

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    /** `passwordExists` is unknown until the server has told. */
    Settings: { passwordExists?: boolean | null }
  }
}

export const settingsScreens: ScreenTable = {
  SettingMenu: from('SettingMenu', () => import('./SettingMenu')),
}
