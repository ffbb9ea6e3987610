import type { MapPin } from '../../records/MapPin'
import { put } from '../../store/actions'
import type { AppAction } from '../../store/Payloads'
import type { Pin } from './pinKinds'

/** Tells the store which page is picked on the map. */
export const setMapObject = ({ page, kind }: Pin): AppAction =>
  put('MAP_VIEW_OBJECT_SELECTION', { ...(page as MapPin), type: kind })
