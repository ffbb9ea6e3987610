import { slice } from '../slice'

const initial = {}

export const mainMediaReducer = slice(initial, () => ({}))
