import { location } from '../platform/location'
import type { Coordinates } from '../platform/location/types'
import { permissions } from '../platform/permissions'
import { AppSingleToken } from '../session/AppSingleToken'
import { log } from '../utils/log'

type Held = { [Field in keyof Coordinates]: number | string }

/**
 * Where the user is: a fresh `fix` of the device, or the session's position because the fix `failed`, because
 * the user chose a place by hand (`unused`) or because the app may not ask the device (`denied`).
 */
export type Position =
  { kind: 'fix'; coordinates: Coordinates } | { kind: 'failed' | 'unused' | 'denied'; coordinates: Held }

export const resolvePosition = async (): Promise<Position> => {
  const { lat: latitude, lng: longitude } = AppSingleToken
  const held = { latitude, longitude }
  if (!AppSingleToken.isUseCurrentLocation()) return { kind: 'unused', coordinates: held }
  try {
    if ((await permissions.status('location')) !== 'authorized') return { kind: 'denied', coordinates: held }
    const coordinates = await location.fix()
    AppSingleToken.updateLocation(coordinates.latitude, coordinates.longitude, '')
    return { kind: 'fix', coordinates }
  } catch (error) {
    log('The position could not be found', error)
    return { kind: 'failed', coordinates: held }
  }
}

/** The same with a callback for each outcome; a denied permission calls none. */
export const locationResolver = async (
  onFix: (coordinates: Coordinates) => void,
  onFailed: (held: Held) => void,
  onUnused: (held: Held) => void,
) => {
  const position = await resolvePosition()
  if (position.kind === 'fix') onFix(position.coordinates)
  if (position.kind === 'failed') onFailed(position.coordinates)
  if (position.kind === 'unused') onUnused(position.coordinates)
}

/** The session's position as requests carry it: "[longitude,latitude]", or "[]" while it is not known. */
export const coordinates = () => {
  const pair = [AppSingleToken.lng, AppSingleToken.lat].map(part => Number.parseFloat(String(part)))
  return JSON.stringify(pair.every(Number.isFinite) ? pair : [])
}
