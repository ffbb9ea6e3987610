/** Puts values into an address, percent-encoded. Absent ones are left out. */
export const withQuery = (url: string, values: Record<string, string | number | boolean | undefined>) => {
  const query = Object.entries(values)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value as string)}`)
    .join('&')
  return query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url
}
