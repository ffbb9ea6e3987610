import { slice } from '../slice'

const initial = {}

export const businessReducer = slice(initial, () => ({}))
