import { from, type ScreenTable, several } from '../../navigation/screenTables'

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    /** `passwordExists` is unknown until the server has told. */
    Settings: { passwordExists?: boolean | null }
  }
}

export const settingsScreens: ScreenTable = {
  SettingMenu: from('SettingMenu', () => import('./SettingMenu')),
  Settings: from('Settings', () => import('./Settings')),
  ProfileSettings: from('ProfileSettings', () => import('./ProfileSettings')),
  ...several(['BlockList', 'Help'], async () => (await import('./lists')).settingsLists),
}
