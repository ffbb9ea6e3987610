/**
 * Checks of typed addresses. Each reads its text from left to right without going back, so that a long
 * crafted text cannot hold up the app.
 */
const short =
  /^(?:(?:https?|ftp|smtp):\/\/)?(?:www.)?[a-z0-9]+(?:\.[a-z]{2,}){0,2}\.[a-z]{2}(?:\/?[A-Za-z0-9#])*\/?(?:\?[\w-]+=[A-Za-z0-9%-]+&?)?$/

/** Whether a text is a plain address in small letters, with a path and one query pair at most. */
export const isValidUrl = (text: string) => short.test(text)

/** Whether a text, as it stands, is an address that the in-app browser can open. */
export const checkValidUrl = (text?: string | null) => {
  try {
    return /^https?:$/.test(new URL(text ?? '').protocol)
  } catch {
    return false
  }
}

/** A web address in a text, up to the sign that ends its sentence. A bracket that opens in it closes there, too. */
export const addressInText =
  /\b(?:https?:\/\/|www\.)(?:(?:[^\s()]*\([^\s()]*\))+(?:\S*[\w/+&@#%=~|$])?|\S*[\w/+&@#%=~|$])/i

/** The site that an address leads to. Nothing when it leads to none. */
export const hostOf = (address = '') => {
  try {
    return new URL(address).host
  } catch {
    return ''
  }
}

/** A typed address with its scheme, or nothing. */
export const withScheme = (typed = '') => {
  const address = typed.trim()
  return !address || /^https?:\/\//i.test(address) ? address : `http://${address}`
}

const label = /^[a-z0-9\u00a1-\uffff]+(?:-[a-z0-9\u00a1-\uffff]+)*$/i
const topLevel = /^[a-z\u00a1-\uffff]{2,}$/i

const isHostName = (labels: string[]) =>
  labels.length > 1 && labels.every(part => label.test(part)) && topLevel.test(labels[labels.length - 1])

const isPublicAddress = (parts: string[]) => {
  if (parts.length !== 4 || !parts.every(part => /^\d{1,3}$/.test(part))) return false
  const [a, b, c, d] = parts.map(Number)
  const isPrivate =
    a === 10 ||
    a === 127 ||
    (a === 169 && b === 254) ||
    (a === 192 && b === 168) ||
    (a === 172 && b >= 16 && b <= 31)
  return !isPrivate && a >= 1 && a <= 223 && b <= 255 && c <= 255 && d >= 1 && d <= 254
}

/** Whether a text names a public place on the web. The scheme may be missing. */
export const checkValidUrlNew = (text: string) => {
  const address = /^https?:\/\//i.test(text) ? text : `https://${text}`
  const [, authority, path = ''] = /^https?:\/\/([^/]*)(\/.*)?$/is.exec(address) ?? []
  if (!authority || /\s/.test(authority + path)) return false
  const at = authority.lastIndexOf('@')
  const [host, port, ...more] = authority.slice(at + 1).split(':')
  if (at === 0 || more.length || (port !== undefined && !/^\d{2,5}$/.test(port))) return false
  const parts = host.split('.')
  return isHostName(parts) || isPublicAddress(parts)
}
