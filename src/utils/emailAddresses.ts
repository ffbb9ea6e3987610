/** Letters beyond ASCII that an address may hold. */
const extended = '\\u00a0-\\ud7ff\\uf900-\\ufdcf\\ufdf0-\\uffef'
const atom = `[a-z0-9!#$%&'*+\\-/=?^_\`{|}~${extended}]+`
const quoted = `[\\x01-\\x08\\x0b\\x0c\\x0e-\\x1f\\x7f!\\x23-\\x5b\\x5d-\\x7e${extended}]`
const escaped = `\\\\[\\x01-\\x09\\x0b-\\x7f${extended}]`
const space = '(?:(?:[ \\t]*\\r\\n)?[ \\t]+)?'

const plainName = new RegExp(`^${atom}(?:\\.${atom})*$`, 'i')
const quotedName = new RegExp(`^"(?:${space}(?:${quoted}|${escaped}))*${space}"$`, 'i')
const domain = new RegExp(`^[a-z0-9${extended}][a-z0-9._~${extended}-]*[a-z${extended}]$`, 'i')
const lastDot = new RegExp(`[a-z0-9${extended}]\\.[a-z${extended}]`, 'i')

/** Whether a text has the form of an e-mail address. Its parts are looked at one by one, so that no text takes long. */
export const isEmailAddress = (text: string) => {
  const at = text.lastIndexOf('@')
  const [name, host] = [text.slice(0, at), text.slice(at + 1)]
  return at > 0 && (plainName.test(name) || quotedName.test(name)) && domain.test(host) && lastDot.test(host)
}
