import { slice } from '../slice'

const initial = {}

export const AuthReducer = slice(initial, () => ({}))
