/** Signs that turn the direction in which one reads. In a name, they would turn the app's own words behind it, too. */
const turns = /[\u202a-\u202e\u2066-\u2069]/g

/** Lists without empty rows, and records without what is null: that counts as left out. */
export const withoutHoles = (value: any): any => {
  if (Array.isArray(value)) return value.filter(part => part !== null).map(withoutHoles)
  if (typeof value === 'string') return value.replace(turns, '')
  if (!value || typeof value !== 'object') return value
  const told = Object.entries(value).filter(([, part]) => part !== null)
  return Object.fromEntries(told.map(([name, part]) => [name, withoutHoles(part)]))
}
const textOnly = (value: unknown) => (typeof value === 'string' ? value : undefined)

/** A reply that can be drawn: it has no holes, and what it says to the user is a text. */
export const readReply = async (response: Response) => {
  const reply = withoutHoles(await response.json())
  if (!reply || typeof reply !== 'object') throw new Error(`No record, status ${response.status}`)
  for (const name of ['msg', 'message']) if (name in reply) reply[name] = textOnly(reply[name])
  return reply
}
