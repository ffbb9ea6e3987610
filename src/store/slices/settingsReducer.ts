import { slice } from '../slice'

const initial = {}

export const settingsReducer = slice(initial, () => ({}))
