import { slice } from '../slice'

const initial = {}

export const pageMediaTabReducer = slice(initial, () => ({}))
