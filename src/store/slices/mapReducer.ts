import { slice } from '../slice'

const initial = {}

export const mapReducer = slice(initial, () => ({}))
