import { slice } from '../slice'

const initial = {}

export const Newsfeeds = slice(initial, () => ({}))
