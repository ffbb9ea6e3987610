import { type City, cities, plain } from './cities'
import { addressAt, streetsOf } from './map/plan'
import { tile } from './map/tiles'
import type { Party } from './party'

const placeOf = (city: City, [lng, lat]: [number, number], street = '', house = '') => {
  const parts = [
    [house, house, 'street_number'],
    [street, street, 'route'],
    [city.name, city.name, 'locality'],
    [city.region, city.region, 'administrative_area_level_1'],
    [city.country, city.code, 'country'],
  ].filter(([long]) => long)
  const names = parts.map(([long]) => long).join(', ')
  const description = house ? names.replace(', ', ' ') : names
  return { place_id: plain(description).replace(/\W+/g, '-'), description, parts, location: { lat, lng } }
}

/** Every city, and then the streets around its centre. */
const places = [
  ...cities.map(city => placeOf(city, [city.lng, city.lat])),
  ...cities.flatMap(city => streetsOf(city).map(({ name, spot }) => placeOf(city, spot, name))),
]
type Place = ReturnType<typeof placeOf>

const found = ({ place_id, description, parts, location }: Place) => ({
  place_id,
  formatted_address: description,
  address_components: parts.map(([long_name, short_name, type]) => ({
    long_name,
    short_name,
    types: [type],
  })),
  geometry: { location },
})

const search = (text = '') => {
  const words = plain(text).match(/[\p{L}\d]+/gu) ?? []
  const fits = ({ description }: Place) => {
    const known = plain(description).split(/[^\p{L}\d]+/u)
    return words.every(word => known.some(other => other.startsWith(word)))
  }
  return words.length ? places.filter(fits).slice(0, 5) : []
}

const nearest = (latlng: string) => {
  const [lat, lng] = latlng.split(',').map(Number)
  if (!(Math.abs(lat) <= 90 && Math.abs(lng) <= 180)) return []
  const { city, street, house } = addressAt(lng, lat)
  return [placeOf(city, [lng, lat], street, house)]
}

/** Looks up places, by what somebody types, by id or by position, and draws the map they lie on. */
export const maps: Party = async ({ query }, path) => {
  const [z, x, y] = /^tiles\/(\d+)\/(\d+)\/(\d+)\.png$/.exec(path)?.slice(1).map(Number) ?? []
  if (z <= 20 && x < 2 ** z && y < 2 ** z)
    return {
      type: 'image/png',
      headers: { 'Cache-Control': 'public, max-age=604800' },
      body: await tile(z, x, y),
    }
  const service = /^maps\/api\/(place\/autocomplete|place\/details|geocode)\/json$/.exec(path)?.[1]
  if (!service) return
  if (!query.key) return { body: { status: 'REQUEST_DENIED', predictions: [], results: [] } }
  if (service === 'place/details') {
    const place = places.find(({ place_id }) => place_id === (query.place_id ?? query.placeid))
    return { body: place ? { status: 'OK', result: found(place) } : { status: 'NOT_FOUND' } }
  }
  const hits = query.latlng ? nearest(query.latlng) : search(query.input ?? query.address)
  const status = hits.length ? 'OK' : 'ZERO_RESULTS'
  if (service === 'geocode') return { body: { status, results: hits.map(found) } }
  const predictions = hits.map(({ place_id, description, parts: [[main_text], ...others] }) => ({
    ...{ id: place_id, place_id, description },
    structured_formatting: { main_text, secondary_text: others.map(([long]) => long).join(', ') },
  }))
  return { body: { status, predictions } }
}
