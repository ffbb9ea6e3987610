import { getCountries, getCountryCallingCode } from 'libphonenumber-js/min'

/** The calling codes of all countries, such as "+1". Some share theirs. */
export const codes = getCountries().map(code => ({ code, value: `+${getCountryCallingCode(code)}` }))
