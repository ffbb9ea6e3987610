import { slice } from '../slice'

const initial = {}

export const searchReducer = slice(initial, () => ({}))
