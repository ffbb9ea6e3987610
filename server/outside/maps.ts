import { plain } from '../../src/utils/plain'
import { type City, cities } from './cities'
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

const suggestion = ({ place_id, description, parts: [[name], ...others] }: Place) => ({
  placePrediction: {
    placeId: place_id,
    text: { text: description },
    structuredFormat: {
      mainText: { text: name },
      ...(others.length && { secondaryText: { text: others.map(([long]) => long).join(', ') } }),
    },
  },
})

const details = ({ parts, location: { lat, lng } }: Place) => ({
  addressComponents: parts.map(([longText, shortText, type]) => ({ longText, shortText, types: [type] })),
  location: { latitude: lat, longitude: lng },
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

const refuse = (status: number, message: string) => ({ status, body: { error: { code: status, message } } })

/** Looks up places, by what somebody types, by id or by position, and draws the map they lie on. */
export const maps: Party = async ({ method, query, body }, path) => {
  const [z, x, y] = /^tiles\/(\d+)\/(\d+)\/(\d+)\.png$/.exec(path)?.slice(1).map(Number) ?? []
  if (z <= 20 && x < 2 ** z && y < 2 ** z)
    return {
      type: 'image/png',
      headers: { 'Cache-Control': 'public, max-age=604800' },
      body: await tile(z, x, y),
    }
  if (path === 'maps/api/geocode/json') {
    const results = nearest(query.latlng ?? '').map(({ description }) => ({ formatted_address: description }))
    const status = results.length ? 'OK' : 'ZERO_RESULTS'
    return { body: query.key ? { status, results } : { status: 'REQUEST_DENIED', results: [] } }
  }
  if (!path.startsWith('v1/places')) return
  if (!query.key) return refuse(403, 'A request needs a key.')
  if (path === 'v1/places:autocomplete' && method === 'POST') {
    const suggestions = search(body?.input).map(suggestion)
    return { body: suggestions.length ? { suggestions } : {} }
  }
  const place = places.find(({ place_id }) => path === `v1/places/${place_id}`)
  if (!place) return refuse(404, 'There is no such place.')
  return query.fields ? { body: details(place) } : refuse(400, 'Name the fields that are wanted.')
}
