import { Strings } from '../../../localization/Strings'
import { twoDigits } from '../../../utils/dates'

const days = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'] as const
const months = 'jan feb mar apr may jun jul aug sep oct nov dec'.split(' ')
const named = (key: string) => String(Strings[key as 'jan_'])

/** "12:05 am on Tue, Jan 7, 2025"; nothing for what is no date. */
export const publishDate = (text = '') => {
  const date = new Date(text)
  if (Number.isNaN(date.getTime())) return ''
  const hour = date.getHours()
  const time = `${hour % 12 || 12}:${twoDigits(date.getMinutes())} ${hour < 12 ? Strings.am : Strings.pm}`
  const day = `${named(days[date.getDay()])}, ${named(`${months[date.getMonth()]}_`)} ${date.getDate()}`
  return `${time} ${Strings.on} ${day}, ${date.getFullYear()}`
}
