import { slice } from '../slice'

const initial = {}

export const exploreReducer = slice(initial, () => ({}))
