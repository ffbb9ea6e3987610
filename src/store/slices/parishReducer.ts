import { slice } from '../slice'

const initial = {}

export const parishReducer = slice(initial, () => ({}))
