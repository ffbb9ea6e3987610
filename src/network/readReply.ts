const withoutHoles = (value: any): any => {
  if (Array.isArray(value)) return value.filter(part => part !== null).map(withoutHoles)
  if (!value || typeof value !== 'object') return value
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, withoutHoles(part)]))
}
const textOnly = (value: unknown) => (typeof value === 'string' ? value : undefined)

/** A reply that can be drawn: its lists hold no empty rows, and what it says to the user is a text. */
export const readReply = async (response: Response) => {
  const reply = withoutHoles(await response.json())
  if (!reply || typeof reply !== 'object') throw new Error(`No record, status ${response.status}`)
  for (const name of ['msg', 'message']) if (name in reply) reply[name] = textOnly(reply[name])
  return reply
}
