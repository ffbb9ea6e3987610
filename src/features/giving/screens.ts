import type { ScreenTable } from '../../navigation/screenTables'

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    GivingWebPage: { url: string; title?: string }
  }
}

export const givingScreens: ScreenTable = {}
