/** Signs that turn the direction in which one reads. In a name, they would turn the app's own words behind it, too. */
const turns = /[\u202a-\u202e\u2066-\u2069]/g

/** Lists without empty rows, and records without what is null: that counts as left out. Changes what it is given. */
export const withoutHoles = (value: any): any => {
  if (typeof value === 'string') return value.replace(turns, '')
  if (!value || typeof value !== 'object') return value
  if (Array.isArray(value)) return value.filter(part => part !== null).map(withoutHoles)
  // New records in place of these would freeze a phone for seconds: some pages bring along all who follow them.
  for (const name of Object.keys(value))
    if (value[name] === null) delete value[name]
    else value[name] = withoutHoles(value[name])
  return value
}
const textOnly = (value: unknown) => (typeof value === 'string' ? value : undefined)

/** A reply that can be drawn: it has no holes, and what it says to the user is a text. */
export const readReply = async (response: Response) => {
  const reply = withoutHoles(await response.json())
  if (!reply || typeof reply !== 'object') throw new Error(`No record, status ${response.status}`)
  for (const name of ['msg', 'message']) if (name in reply) reply[name] = textOnly(reply[name])
  return reply
}
