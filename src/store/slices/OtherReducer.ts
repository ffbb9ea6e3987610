import { slice } from '../slice'

const initial = {}

export const OtherReducer = slice(initial, () => ({}))
