import type { Coordinates } from '../platform/location/types'
import type { Region } from '../platform/map/types'
import { AppSingleToken } from '../session/AppSingleToken'

/** Where a map opens for those whose place nobody knows. */
const somewhere: Coordinates = { latitude: 37.78825, longitude: -122.4324 }

/** A place from what may be a number, a text or nothing. Half a place is none. */
export const placeFrom = (latitude?: unknown, longitude?: unknown): Coordinates | undefined => {
  const [lat, lng] = [latitude, longitude].map(part => Number.parseFloat(String(part)))
  return lat && lng && Math.abs(lat) <= 90 && Math.abs(lng) <= 180
    ? { latitude: lat, longitude: lng }
    : undefined
}

/** The user's place, as the session knows it. */
export const knownPlace = () => placeFrom(AppSingleToken.lat, AppSingleToken.lng)
export const startPlace = () => knownPlace() ?? somewhere

/** Some streets around a place. */
export const around = ({ latitude, longitude }: Coordinates, latitudeDelta: number): Region => ({
  latitude,
  longitude,
  latitudeDelta,
  longitudeDelta: latitudeDelta * 0.57,
})
