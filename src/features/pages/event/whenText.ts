import { locale } from '../../../localization/locale'
import type { EventRecord } from '../../../records/EventRecord'
import { calendarDay, timeFromText, twoDigits } from '../../../utils/dates'
import { shortDay, timeOfDay } from '../../../utils/times'

const clock = (time?: string) => timeOfDay(time ? timeFromText(time) : undefined)

/** "Mar 15, 2027, 6:30 PM – 9:00 PM", in the reader's language; the second day only where it is another one. */
export const whenText = ({ eventStartDate, eventEndDate, eventStartTime, eventEndTime }: EventRecord) => {
  const [start, end] = [shortDay(eventStartDate), shortDay(eventEndDate)]
  const from = [start, clock(eventStartTime)].filter(Boolean).join(', ')
  const to = [end === start ? undefined : end, clock(eventEndTime)].filter(Boolean).join(', ')
  return [from, to].filter(Boolean).join(' – ')
}

/** The month, the day and the time, for the leaf of a calendar. */
export const leafOf = ({ eventStartDate, eventStartTime }: EventRecord) => {
  const day = calendarDay(eventStartDate)
  return {
    month: day?.toLocaleDateString(locale(), { month: 'short' }).replace('.', '').toUpperCase() ?? '',
    day: day ? twoDigits(day.getDate()) : '',
    time: clock(eventStartTime),
  }
}
