import { slice } from '../slice'

const initial = {}

export const mainMediaTabReducer = slice(initial, () => ({}))
