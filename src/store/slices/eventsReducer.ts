import { slice } from '../slice'

const initial = {}

export const eventsReducer = slice(initial, () => ({}))
