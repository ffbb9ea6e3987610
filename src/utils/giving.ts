// biome-ignore format: countries read better in lines than in a column
export const stripeCountries = [
  'Australia', 'AU', 'Austria', 'AT', 'Belgium', 'BE', 'Denmark', 'DK', 'Estonia', 'EE', 'Finland', 'FI',
  'France', 'FR', 'Germany', 'DE', 'Greece', 'GR', 'Hong Kong', 'HK', 'India', 'IN', 'Ireland', 'IE',
  'Italy', 'IT', 'Japan', 'JP', 'Latvia', 'LV', 'Lithuania', 'LT', 'Luxembourg', 'LU', 'Malaysia', 'MY',
  'Mexico', 'MX', 'Netherlands', 'NL', 'New Zealand', 'NZ', 'Norway', 'NO', 'Poland', 'PL', 'Portugal', 'PT',
  'Singapore', 'SG', 'Slovakia', 'SK', 'Slovenia', 'SI', 'Spain', 'ES', 'Sweden', 'SE', 'Switzerland', 'CH',
  'Brazil', 'BR', 'Czech Republic', 'CZ',
]

export const wepayCountries = ['United States', 'US', 'USA', 'United Kingdom', 'UK', 'GB', 'Canada', 'CA']

const holds = (countries: string[], country: string) =>
  countries.some(known => known.toLowerCase() === country.toLowerCase())

/** Who handles the gifts of a country: 1 Stripe, 2 WePay, 0 nobody yet. */
export const getGivingPortal = (country?: string | null) =>
  !country ? 0 : holds(stripeCountries, country) ? 1 : holds(wepayCountries, country) ? 2 : 0
