import { slice } from '../slice'

const initial = {}

export const parishSettingsReducer = slice(initial, () => ({}))
