import { slice } from '../slice'

const initial = {}

export const pageMediaReducer = slice(initial, () => ({}))
