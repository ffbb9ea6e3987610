import { plain } from '../../src/utils/plain'
import { apart, cities } from './cities'
import type { Party } from './party'

const pageSize = 30
const names = [
  'St. Anne',
  'Sacred Heart',
  'Our Lady of the Harbour',
  'St. Joseph the Worker',
  'Holy Family',
  'St. Martin',
  'Queen of Peace',
  'St. Francis',
  'Good Shepherd',
  'St. Cecilia',
  'Holy Cross',
]

const times = (service_typename: string, days: string[], starts: string[]) =>
  days.flatMap(day_of_week =>
    starts.map(time => ({ service_typename, day_of_week, time_start: `${time}:00` })),
  )

const weeks = [
  [
    ...times('Weekend', ['Saturday'], ['17:30']),
    ...times('Weekend', ['Sunday'], ['08:00', '10:00', '18:00']),
    ...times('Weekday', ['Monday', 'Wednesday', 'Friday'], ['07:15']),
  ],
  [...times('Weekend', ['Sunday'], ['09:30', '11:30']), ...times('Confessions', ['Saturday'], ['16:00'])],
  [
    ...times('Weekend', ['Sunday'], ['10:30']),
    ...times('Weekday', ['Tuesday', 'Thursday'], ['12:10', '18:30']),
    ...times('Adoration', ['Thursday'], ['19:15']),
  ],
]

export const churches = cities.flatMap((city, i) =>
  [0, 1].map(j => ({
    id: String(20100 + i * 2 + j),
    name: `${names[(i * 2 + j) % names.length]} Church`,
    church_address_street_address: `${12 + i * 7} ${j ? 'Garden Lane' : 'Church Street'}`,
    church_address_city_name: city.name,
    church_address_providence_name: city.region,
    church_address_postal_code: String(10400 + i * 31 + j),
    church_address_country_territory_name: city.country,
    phone_number: `555 01${String(i * 2 + j).padStart(2, '0')}`,
    latitude: city.lat + 0.004,
    longitude: city.lng + 0.003 * j,
    church_worship_times: weeks[(i + j) % weeks.length],
  })),
)

/** A directory of churches and their weekly services, the nearest first when it is told from where. */
export const massTimes: Party = ({ query }, path) => {
  if (path !== 'Churchs') return
  const { pg = 1, lat, long, SearchQueryTerm: term = '' } = query
  const from = { lat: Number(lat), lng: Number(long) }
  const away = ({ latitude, longitude }: (typeof churches)[number]) =>
    apart(from, { lat: latitude, lng: longitude })
  const hits = churches.filter(church =>
    plain(`${church.name} ${church.church_address_city_name}`).includes(plain(term)),
  )
  if (lat && long) hits.sort((a, b) => away(a) - away(b))
  const start = (Math.max(Number(pg), 1) - 1) * pageSize
  return { body: hits.slice(start, start + pageSize) }
}
