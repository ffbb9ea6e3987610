import type { ScreenTable } from '../../navigation/screenTables'

export const newsScreens: ScreenTable = {}
