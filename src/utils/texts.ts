import { locale } from '../localization/locale'
import { Strings } from '../localization/Strings'
import { plain } from './plain'

/** A user name made from a person's name: "@" and small letters, digits and "_". */
export const makeValidUsername = (text?: unknown) =>
  typeof text === 'string' && text
    ? `@${text
        .toLowerCase()
        .replace(/\s/g, '_')
        .replace(/[^a-z0-9_|]/g, '')}`
    : ''

/** A user name as it is shown: in small letters behind one "@". */
export const usernameConvert = (text?: string | null) =>
  text ? text.toLowerCase().replace(/^(?!@)/, '@') : ''

/** Whether a text ends like a user name. */
export const userNameValidation = (text: string) => /[\w"\\]$/.test(text)

export const capitalize = (text?: string | null) =>
  (text ?? '')
    .split(' ')
    .map(word => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ')

/** Whether one of the texts holds what somebody searches for. */
export const holds = (typed: string, ...texts: (string | undefined)[]) => {
  const wanted = plain(typed.trim())
  return texts.some(text => text && plain(text).includes(wanted))
}

/** "15,020": a large parish has many of everything. */
export const countText = (count: number) => (count < 1000 ? `${count}` : count.toLocaleString(locale()))

/** "3 Endorsements", from a record's `endorsedCount`. */
export const getEndorsements = ({ endorsedCount }: { endorsedCount?: number | string }) => {
  const count = Math.max(Math.trunc(Number(endorsedCount)) || 0, 0)
  return `${countText(count)} ${count === 1 ? Strings.endorsement : Strings.endorsements}`
}

/**
 * "3 Miles", from a record's `distance`: whole ones, unless `digits` are asked for. Nothing is nearer than one, and
 * what has no place has no distance either.
 */
export const getMiles = ({ distance }: { distance?: number | string }, digits = 0) => {
  if (distance === undefined) return ''
  const miles = Math.max(Number(distance) || 0, 1)
  const shown = miles < 1000 ? miles.toFixed(digits) : countText(Math.round(miles))
  return `${shown} ${shown === '1' ? Strings.mileSingle : Strings.mile}`
}
