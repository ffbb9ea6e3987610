import { slice } from '../slice'

const initial = {}

export const connectReducer = slice(initial, () => ({}))
