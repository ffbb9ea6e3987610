import { networkWithTimeout } from '../network/networkManager'
import { withQuery } from '../network/query'
import type { Coordinates } from '../platform/location/types'
import { googleAPIKey } from '../utils/AppConstants'
import { settings } from '../utils/settings'

export interface Suggestion {
  place_id: string
  description: string
}
export interface Place extends Coordinates {
  address: string
}

const ask = async (service: 'autocomplete' | 'details', values: Record<string, string>) => {
  const address = `${settings.placesApi}/maps/api/place/${service}/json`
  const reply = await networkWithTimeout(withQuery(address, { ...values, key: googleAPIKey, language: 'en' }))
  if (!reply.ok) throw new Error(`The place look-up answered ${reply.status}`)
  return reply.json()
}

export const suggestPlaces = async (input: string): Promise<Suggestion[]> =>
  (await ask('autocomplete', { input })).predictions

export const placeOf = async ({ place_id }: Suggestion): Promise<Place> => {
  const { address_components, geometry } = (await ask('details', { place_id })).result
  return {
    address: address_components.map((part: { long_name: string }) => part.long_name).join(', '),
    latitude: geometry.location.lat,
    longitude: geometry.location.lng,
  }
}
