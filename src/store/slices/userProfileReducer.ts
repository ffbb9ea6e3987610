import { slice } from '../slice'

const initial = {}

export const userProfileReducer = slice(initial, () => ({}))
