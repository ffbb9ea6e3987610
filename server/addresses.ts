/** Changes every text in a value, however deep it stands. */
const mapTexts = (value: any, change: (text: string) => string): any => {
  if (typeof value === 'string') return change(value)
  if (Array.isArray(value)) return value.map(part => mapTexts(part, change))
  if (!value || typeof value !== 'object') return value
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, mapTexts(part, change)]))
}

const ours = /^\/(pictures|outside)\//
/** Whether an address, once it is a path, is one of this server or of the parties that it plays. */
export const isOurs = (path: string) => ours.test(path)
/**
 * Addresses of this server's pictures and files are kept as paths: every caller gets them under the address by
 * which it reaches this server, be it a browser on this machine or a phone.
 */
export const withAddresses = (value: unknown, origin: string) =>
  mapTexts(value, text => (ours.test(text) ? origin + text : text))
export const withPaths = (value: unknown, origin: string) => {
  // Some texts are records in JSON, with addresses of their own.
  const start = origin.replace(/\W/g, '\\$&')
  const own = new RegExp(`(^|")${start}(?=/(?:pictures|outside)/)`, 'g')
  return mapTexts(value, text => text.replace(own, '$1'))
}
