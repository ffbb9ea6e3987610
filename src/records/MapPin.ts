import type { BusinessRecord } from './BusinessRecord'
import type { GroupRecord } from './GroupRecord'
import type { ParishRecord } from './ParishRecord'

interface Pin {
  isFeatured?: boolean
}

/** A page near the centre of the map, by its kind. */
export interface MapPins {
  group: GroupRecord & Pin
  business: BusinessRecord & Pin
  parish: ParishRecord & Pin & { parishAddress?: string }
}
export type MapPin = MapPins[keyof MapPins]
