import { slice } from '../slice'

const initial = {}

export const mediaReducer = slice(initial, () => ({}))
