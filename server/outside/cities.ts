export interface City {
  name: string
  region: string
  country: string
  /** Two letters. */
  code: string
  lat: number
  lng: number
}

const countries = {
  US: 'United States',
  CA: 'Canada',
  MX: 'Mexico',
  GT: 'Guatemala',
  CO: 'Colombia',
  PE: 'Peru',
  BR: 'Brazil',
  AR: 'Argentina',
  CL: 'Chile',
  IE: 'Ireland',
  GB: 'United Kingdom',
  ES: 'Spain',
  PT: 'Portugal',
  FR: 'France',
  IT: 'Italy',
  DE: 'Germany',
  AT: 'Austria',
  PL: 'Poland',
  HR: 'Croatia',
  NG: 'Nigeria',
  GH: 'Ghana',
  UG: 'Uganda',
  KE: 'Kenya',
  ZA: 'South Africa',
  LB: 'Lebanon',
  IN: 'India',
  LK: 'Sri Lanka',
  VN: 'Vietnam',
  PH: 'Philippines',
  KR: 'South Korea',
  AU: 'Australia',
  NZ: 'New Zealand',
}

// biome-ignore format: a city is read in one line
const rows: [name: string, region: string, code: keyof typeof countries, lat: number, lng: number][] = [
  ['San Antonio', 'Texas', 'US', 29.4241, -98.4936],
  ['San Francisco', 'California', 'US', 37.7749, -122.4194],
  ['Los Angeles', 'California', 'US', 34.0522, -118.2437],
  ['New York', 'New York', 'US', 40.7128, -74.006],
  ['Chicago', 'Illinois', 'US', 41.8781, -87.6298],
  ['Springfield', 'Illinois', 'US', 39.7817, -89.6501],
  ['New Orleans', 'Louisiana', 'US', 29.9511, -90.0715],
  ['Toronto', 'Ontario', 'CA', 43.6532, -79.3832],
  ['Montréal', 'Québec', 'CA', 45.5019, -73.5674],
  ['Mexico City', '', 'MX', 19.4326, -99.1332],
  ['Guadalajara', 'Jalisco', 'MX', 20.6597, -103.3496],
  ['Antigua Guatemala', 'Sacatepéquez', 'GT', 14.5586, -90.7295],
  ['Bogotá', '', 'CO', 4.711, -74.0721],
  ['Lima', '', 'PE', -12.0464, -77.0428],
  ['São Paulo', 'State of São Paulo', 'BR', -23.5558, -46.6396],
  ['Buenos Aires', '', 'AR', -34.6037, -58.3816],
  ['Santiago', '', 'CL', -33.4489, -70.6693],
  ['Galway', 'County Galway', 'IE', 53.2707, -9.0568],
  ['Dublin', 'County Dublin', 'IE', 53.3498, -6.2603],
  ['London', 'England', 'GB', 51.5072, -0.1276],
  ['Sevilla', 'Andalusia', 'ES', 37.3891, -5.9845],
  ['Madrid', '', 'ES', 40.4168, -3.7038],
  ['Lisbon', '', 'PT', 38.7223, -9.1393],
  ['Lourdes', 'Occitanie', 'FR', 43.0915, -0.0457],
  ['Paris', 'Île-de-France', 'FR', 48.8575, 2.3514],
  ['Rome', 'Lazio', 'IT', 41.8967, 12.4822],
  ['Cologne', 'North Rhine-Westphalia', 'DE', 50.9375, 6.9603],
  ['Munich', 'Bavaria', 'DE', 48.1351, 11.582],
  ['Vienna', '', 'AT', 48.2081, 16.3713],
  ['Kraków', 'Lesser Poland', 'PL', 50.0647, 19.945],
  ['Zagreb', '', 'HR', 45.815, 15.9819],
  ['Lagos', 'Lagos State', 'NG', 6.5244, 3.3792],
  ['Accra', 'Greater Accra', 'GH', 5.5593, -0.1974],
  ['Kampala', '', 'UG', 0.3152, 32.5816],
  ['Nairobi', 'Nairobi County', 'KE', -1.2921, 36.8219],
  ['Cape Town', 'Western Cape', 'ZA', -33.9221, 18.4231],
  ['Beirut', '', 'LB', 33.8938, 35.5018],
  ['Kochi', 'Kerala', 'IN', 9.9312, 76.2673],
  ['Panaji', 'Goa', 'IN', 15.4909, 73.8278],
  ['Colombo', 'Western Province', 'LK', 6.9271, 79.8612],
  ['Ho Chi Minh City', '', 'VN', 10.7769, 106.7009],
  ['Cebu City', 'Cebu', 'PH', 10.3157, 123.8854],
  ['Quezon City', 'Metro Manila', 'PH', 14.676, 121.0437],
  ['Seoul', '', 'KR', 37.5503, 126.9971],
  ['Sydney', 'New South Wales', 'AU', -33.8688, 151.2093],
  ['Auckland', '', 'NZ', -36.8509, 174.7645],
]

export const cities: City[] = rows.map(([name, region, code, lat, lng]) => ({
  ...{ name, region, code, lat, lng },
  country: countries[code],
}))

/** How far two places lie apart, in degrees, good enough to find the nearest. */
export const apart = (a: Pick<City, 'lat' | 'lng'>, b: Pick<City, 'lat' | 'lng'>) => {
  const across = Math.abs(a.lng - b.lng)
  return Math.hypot(a.lat - b.lat, Math.min(across, 360 - across) * Math.cos((a.lat * Math.PI) / 180))
}
