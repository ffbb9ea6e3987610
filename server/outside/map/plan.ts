import { chance } from '../../chance'
import type { Spot } from '../../world'
import { apart, type City, cities } from '../cities'

/** From one street to the next, in degrees. Every fourth is an avenue, and some of those lead out of the city. */
export const block = 0.0025
export const rankOf = (street: number) => (street % 24 ? (street % 4 ? 'street' : 'avenue') : 'road')

const spanish = ['MX', 'GT', 'CO', 'PE', 'AR', 'CL', 'ES']
const names = {
  along: [
    'Church Street,Mission Road,Pecan Street,Lantern Lane,Mulberry Street,Chapel Street,Cypress Street,Well Street,Bishop Street,Harvest Road,Orchard Lane,Bell Street,Station Road,Magnolia Street,Weaver Street,Garden Lane,Dove Street',
    'Calle de la Iglesia,Calle Real,Calle del Olivo,Calle del Sol,Calle de la Fuente,Calle San José,Calle del Naranjo,Calle Mayor,Calle del Huerto,Calle de la Paz,Calle del Mercado,Calle Nueva,Calle del Molino,Calle del Pilar,Calle del Carmen,Calle del Río,Calle del Pozo',
  ],
  across: [
    'Market Square,River Road,Baker Street,Sparrow Lane,Hill Street,Saddle Street,Almond Street,Bridge Street,Candle Lane,Shepherd Street,Mill Road,Violet Street,Anchor Street,Quarry Street,Juniper Street,Vine Street,Potter Lane',
    'Plaza del Mercado,Paseo del Río,Calle del Pan,Calle del Romero,Calle Alta,Calle del Jazmín,Calle de los Arcos,Calle del Puente,Calle de la Vela,Calle del Pastor,Calle del Trigo,Calle Santa Ana,Calle del Ancla,Calle de la Luna,Calle del Almendro,Calle de la Viña,Calle del Alfarero',
  ],
} as const
type Way = keyof typeof names
const split = (way: Way) => names[way].map(list => list.split(','))
const lists = { along: split('along'), across: split('across') }
export const isSpanish = ({ code }: City) => spanish.includes(code)

/**
 * A city's streets: a grid, turned and bent a little. Places on it count in degrees from the centre, before
 * the turning and bending.
 */
const planOf = (city: City) => {
  const { between } = chance(`streets of ${city.name}`)
  const [turn, start] = [between(-4, 4) / 10, between(0, 6)]
  const [cos, sin, narrow] = [Math.cos(turn), Math.sin(turn), Math.cos((city.lat * Math.PI) / 180)]
  const bend = (at: number) => 0.003 * Math.sin(at * 70 + start)
  return {
    place: (p: number, q: number): Spot => {
      const [x, y] = [p + bend(q), q + bend(p)]
      return [city.lng + (x * cos - y * sin) / narrow, city.lat + x * sin + y * cos]
    },
    /** Back from a position to the plan, near enough to tell the street. */
    locate: ([lng, lat]: Spot): Spot => {
      const [dx, dy] = [(lng - city.lng) * narrow, lat - city.lat]
      const [x, y] = [dx * cos + dy * sin, dy * cos - dx * sin]
      let [p, q] = [x, y]
      for (let i = 0; i < 6; i++) [p, q] = [x - bend(q), y - bend(p)]
      return [p, q]
    },
    nameOf: (way: Way, street: number) => {
      const list = lists[way][isSpanish(city) ? 1 : 0]
      return list[(((street + 8) % list.length) + list.length) % list.length]
    },
  }
}
export type Plan = ReturnType<typeof planOf>
export const plans = new Map(cities.map(city => [city, planOf(city)]))

/** The streets around the centre, each with a place on it. */
export const streetsOf = (city: City) => {
  const { place, nameOf } = plans.get(city)!
  return (['along', 'across'] as const).flatMap(way =>
    lists[way][0].map((_, i) => {
      const at = (i - 8) * block
      return { name: nameOf(way, i - 8), spot: way === 'along' ? place(at, block / 2) : place(block / 2, at) }
    }),
  )
}

const reach = 0.1
/** The nearest city, and the house and the street when one stands in it. */
export const addressAt = (lng: number, lat: number) => {
  const distance = (city: City) => apart(city, { lat, lng })
  const city = cities.reduce((best, one) => (distance(one) < distance(best) ? one : best))
  if (distance(city) > reach) return { city }
  const { locate, nameOf } = plans.get(city)!
  const at = locate([lng, lat])
  const off = at.map(value => Math.abs(value / block - Math.round(value / block)))
  const way = off[0] <= off[1] ? 'along' : 'across'
  const [across, along] = way === 'along' ? at : [at[1], at[0]]
  return {
    city,
    street: nameOf(way, Math.round(across / block)),
    house: String(1 + Math.round(Math.abs(along) / 0.0002)),
  }
}
