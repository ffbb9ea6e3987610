import { slice } from '../slice'

const initial = {}

export const businessSettingReducer = slice(initial, () => ({}))
