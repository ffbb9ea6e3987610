/** What a name is made of. Any part may be missing. */
type NameParts = {
  [Part in 'prefix' | 'name' | 'firstName' | 'lastName' | 'suffix']?: string | null
}

/**
 * How a name is put together. The server fills `name`, or `firstName` and `lastName`, or all three.
 * - `card`: first and last name before `name`; empty parts leave no gap.
 * - `post`: `name` before first and last name.
 * - `row`: `name` alone.
 */
export type NameStyle = 'card' | 'post' | 'row'

/** The display name of a person, or of a page in a post, with the titles around it. */
export const fullName = (person: NameParts | null | undefined, style: NameStyle = 'card') => {
  if (!person) return ''
  const { prefix, name, firstName, lastName, suffix } = person
  const byParts = style === 'card' ? firstName : style === 'post' && !name
  const parts = [prefix, ...(byParts ? [firstName, lastName] : [name]), suffix]
  // Only cards close the gap that an empty part leaves in the middle.
  return (style === 'card' ? parts.filter(Boolean) : parts)
    .map(part => part ?? '')
    .join(' ')
    .trim()
}

/** The display name of a row in a list of people. */
export const _makeFullName = (person: NameParts) => fullName(person, 'row')

/** A name for the middle of a sentence: one in Arabic or Hebrew would draw the numbers behind it to its other side. */
export const nameInText = (name: string) => (/[\u0590-\u08ff]/.test(name) ? `\u2068${name}\u2069` : name)
