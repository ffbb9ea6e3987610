import { screensOf } from '../../../lists/screensOf'
import { connected } from './connected'
import { invited } from './invited'
import { picked } from './picked'
import { verified } from './verified'

/** The lists of people and pages around a page, by the name of their screen. */
export const pageLists = screensOf({ ...connected, ...verified, ...invited, ...picked })
