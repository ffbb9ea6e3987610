import { slice } from '../slice'

const initial = {}

export const GroupReducer = slice(initial, () => ({}))
