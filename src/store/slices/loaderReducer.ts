import { slice } from '../slice'

const initial = { apisLoading: [] as string[] }

export const loaderReducer = slice(initial, () => ({}))
