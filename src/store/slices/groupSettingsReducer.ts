import { slice } from '../slice'

const initial = {}

export const groupSettingsReducer = slice(initial, () => ({}))
