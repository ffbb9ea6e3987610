import { createContext } from 'react'
import type { ParamsOf } from './RouteParams'

/** What the open edition is for. */
export const OpenEdition = createContext<ParamsOf<'LandingPage'>>({})
