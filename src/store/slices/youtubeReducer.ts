import { slice } from '../slice'

const initial = {}

export const youtubeReducer = slice(initial, () => ({}))
