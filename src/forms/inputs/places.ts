import { networkWithTimeout } from '../../network/networkManager'
import { withQuery } from '../../network/query'
import type { Coordinates } from '../../platform/location/types'
import type { ServerRecord } from '../../types'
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
  longText: string
  shortText: string
  types?: string[]
}

/** Google's two services, or others that answer alike. */
const ask = async (address: string, values: Record<string, string>, body?: object) => {
  const question = withQuery(address, { ...values, key: googleAPIKey })
  const headers = { 'Content-Type': 'application/json' }
  const reply = await networkWithTimeout(
    question,
    body && { method: 'POST', headers, body: JSON.stringify(body) },
  )
  if (!reply.ok) throw new Error(`The place look-up answered ${reply.status}`)
  return reply.json()
}
const places = `${settings.placesApi}/v1/places`

export const suggestPlaces = async (input: string): Promise<Suggestion[]> => {
  const { suggestions = [] } = await ask(`${places}:autocomplete`, {}, { input, languageCode: 'en' })
  return suggestions.map(({ placePrediction: { placeId, text, structuredFormat } }: ServerRecord) => ({
    place_id: placeId,
    description: text.text,
    structured_formatting: {
      main_text: structuredFormat.mainText.text,
      secondary_text: structuredFormat.secondaryText?.text,
    },
  }))
}

export const placeOf = async ({ place_id }: Suggestion): Promise<Place> => {
  const { addressComponents, location } = await ask(`${places}/${encodeURIComponent(place_id)}`, {
    fields: 'addressComponents,location',
    languageCode: 'en',
  })
  const parts: AddressPart[] = addressComponents
  return {
    address: parts.map(({ longText }) => longText).join(', '),
    country: parts.find(({ types }) => types?.includes('country'))?.shortText,
    ...location,
  }
}

/** The address at a place, or none where nobody has given one. */
export const addressAt = async ({ latitude, longitude }: Coordinates): Promise<string | undefined> => {
  const latlng = `${latitude},${longitude}`
  const { status, results } = await ask(`${settings.addressApi}/maps/api/geocode/json`, {
    latlng,
    language: 'en',
  })
  // A refusal comes with an empty list, too.
  if (status !== 'OK' && status !== 'ZERO_RESULTS') throw new Error(`The address look-up answered ${status}`)
  return results[0]?.formatted_address
}
