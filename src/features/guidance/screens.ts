import type { ScreenTable } from '../../navigation/screenTables'

export const guidanceScreens: ScreenTable = {}
