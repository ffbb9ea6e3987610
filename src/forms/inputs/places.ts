import { networkWithTimeout } from '../../network/networkManager'
import { withQuery } from '../../network/query'
import type { Coordinates } from '../../platform/location/types'
import { googleAPIKey } from '../../utils/AppConstants'
import { settings } from '../../utils/settings'

export interface Suggestion {
  place_id: string
  description: string
  /** The name of the place, and where that lies. */
  structured_formatting: { main_text: string; secondary_text?: string }
}
export interface Place extends Coordinates {
  address: string
  /** Its code of two letters. */
  country?: string
}
interface AddressPart {
  long_name: string
  short_name: string
  types: string[]
}

type Service = 'place/autocomplete' | 'place/details' | 'geocode'

const ask = async (service: Service, values: Record<string, string>) => {
  const address = `${settings.placesApi}/maps/api/${service}/json`
  const reply = await networkWithTimeout(withQuery(address, { ...values, key: googleAPIKey, language: 'en' }))
  if (!reply.ok) throw new Error(`The place look-up answered ${reply.status}`)
  return reply.json()
}

export const suggestPlaces = async (input: string): Promise<Suggestion[]> =>
  (await ask('place/autocomplete', { input })).predictions

export const placeOf = async ({ place_id }: Suggestion): Promise<Place> => {
  const { address_components, geometry } = (await ask('place/details', { place_id })).result
  const parts: AddressPart[] = address_components
  return {
    address: parts.map(part => part.long_name).join(', '),
    country: parts.find(({ types }) => types?.includes('country'))?.short_name,
    latitude: geometry.location.lat,
    longitude: geometry.location.lng,
  }
}

/** The address at a place, or none where nobody has given one. */
export const addressAt = async ({ latitude, longitude }: Coordinates): Promise<string | undefined> =>
  (await ask('geocode', { latlng: `${latitude},${longitude}` })).results[0]?.formatted_address
