import { apart, cities, plain } from './cities'
import type { Party } from './party'

const streets = ['Church Street', 'Garden Lane', 'Market Square', 'River Road', 'Station Road']

/** Every city, and then some streets of each, a little apart from one another. */
const places = ['', ...streets].flatMap((street, i) =>
  cities.map(({ name, region, country, code, lat, lng }) => {
    const parts = [
      [street, street, 'route'],
      [name, name, 'locality'],
      [region, region, 'administrative_area_level_1'],
      [country, code, 'country'],
    ].filter(([long]) => long)
    const description = parts.map(([long]) => long).join(', ')
    const location = { lat: lat + i * 0.004, lng: lng + i * 0.003 }
    return { place_id: plain(description).replace(/\W+/g, '-'), description, parts, location }
  }),
)
type Place = (typeof places)[number]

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
  const distance = ({ location }: Place) => apart(location, { lat, lng })
  return places.reduce((best, place) => (distance(place) < distance(best) ? place : best))
}

/** Looks up places: by what somebody types, by id, by position. */
export const maps: Party = ({ query }, path) => {
  const service = /^maps\/api\/(place\/autocomplete|place\/details|geocode)\/json$/.exec(path)?.[1]
  if (!service) return
  if (!query.key) return { body: { status: 'REQUEST_DENIED', predictions: [], results: [] } }
  if (service === 'place/details') {
    const place = places.find(({ place_id }) => place_id === (query.place_id ?? query.placeid))
    return { body: place ? { status: 'OK', result: found(place) } : { status: 'NOT_FOUND' } }
  }
  const hits = query.latlng ? [nearest(query.latlng)] : search(query.input ?? query.address)
  const status = hits.length ? 'OK' : 'ZERO_RESULTS'
  if (service === 'geocode') return { body: { status, results: hits.map(found) } }
  const predictions = hits.map(({ place_id, description, parts: [[main_text], ...others] }) => ({
    ...{ id: place_id, place_id, description },
    structured_formatting: { main_text, secondary_text: others.map(([long]) => long).join(', ') },
  }))
  return { body: { status, predictions } }
}
