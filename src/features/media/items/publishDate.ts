import { locale } from '../../../localization/locale'
import { Strings } from '../../../localization/Strings'
import { twoDigits } from '../../../utils/dates'

/** "12:05 am on Tue, Jan 7, 2025"; nothing for what is no date. */
export const publishDate = (text = '') => {
  const date = new Date(text)
  if (Number.isNaN(date.getTime())) return ''
  const hour = date.getHours()
  const time = `${hour % 12 || 12}:${twoDigits(date.getMinutes())} ${hour < 12 ? Strings.am : Strings.pm}`
  const day = date.toLocaleDateString(locale(), {
    weekday: 'short',
    day: 'numeric',
    month: 'short',
    year: 'numeric',
  })
  return `${time} ${Strings.on} ${day}`
}
