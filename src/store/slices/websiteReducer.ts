import { slice } from '../slice'

const initial = {}

export const websiteReducer = slice(initial, () => ({}))
