import type { ScreenTable } from '../../navigation/screenTables'

declare module '../../navigation/RouteParams' {
  interface RouteParams {
    GuidanceProfile: { userId: string }
  }
}

export const guidanceScreens: ScreenTable = {}
