import type { ScreenTable } from '../../navigation/screenTables'

export const searchScreens: ScreenTable = {}
