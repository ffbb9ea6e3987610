import { Strings } from '../../../localization/Strings'
import { twoDigits } from '../../../utils/dates'

/** From Sunday on, in the app's language. */
export const weekdays = () => [
  Strings.Sunday,
  Strings.Monday,
  Strings.Tuesday,
  Strings.Wednesday,
  Strings.Thursday,
  Strings.Friday,
  Strings.Saturday,
]

const minutesOf = (time: string) => {
  const [hour, minute] = time.split(':').map(Number)
  return hour * 60 + minute
}
const textOf = (minutes: number) => {
  const hour = Math.floor(minutes / 60)
  return `${twoDigits(hour % 12 || 12)}:${twoDigits(minutes % 60)} ${hour < 12 ? 'AM' : 'PM'}`
}

/** "08:00 AM", from HH:mm. */
export const withHalf = (time: string) => textOf(minutesOf(time))

/** Every so many minutes from the start to the end of one day (both HH:mm); only the start where there is no end. */
export const timesBetween = (start: string, end: string, step: number) => {
  if (!start) return []
  const times: string[] = []
  const last = end ? minutesOf(end) : minutesOf(start)
  for (let time = minutesOf(start); time <= last; time += step) times.push(textOf(time))
  return times
}

/** The morning first, and noon after it. */
const inOrder = (time: string) => time.slice(-2) + time.replace(/^12/, '00')
/** Such times from the earliest on, each once. */
export const rising = (times: string[]) =>
  [...new Set(times)].sort((a, b) => inOrder(a).localeCompare(inOrder(b)))
