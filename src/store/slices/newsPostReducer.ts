import { slice } from '../slice'

const initial = {}

export const newsPostReducer = slice(initial, () => ({}))
