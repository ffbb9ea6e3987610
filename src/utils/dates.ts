export const twoDigits = (number: number) => String(number).padStart(2, '0')

/** A day as forms and the server write it: MM-DD-YYYY. */
export const dayText = (day: Date) =>
  `${twoDigits(day.getMonth() + 1)}-${twoDigits(day.getDate())}-${String(day.getFullYear()).padStart(4, '0')}`

export const dayFromText = (text: string) => {
  const [month, day, year] = text.split('-').map(Number)
  return year ? new Date(year, month - 1, day) : undefined
}

/** The same day some years ago; 28 February where that year has no 29th. */
export const yearsBefore = (day: Date, years: number) => {
  const then = new Date(day.getFullYear() - years, day.getMonth(), day.getDate())
  return then.getMonth() === day.getMonth() ? then : new Date(then.getFullYear(), day.getMonth() + 1, 0)
}

/** A time of day as forms and the server write it: HH:mm. */
export const timeText = (time: Date) => `${twoDigits(time.getHours())}:${twoDigits(time.getMinutes())}`
export const timeFromText = (text: string, day = new Date()) => {
  const [hour, minute] = text.split(':').map(Number)
  return text ? new Date(day.getFullYear(), day.getMonth(), day.getDate(), hour, minute) : undefined
}

/**
 * The day that the server means. Midnight of the world's time stands for a day of the calendar, which is the same
 * everywhere; any other time is a moment of the device's own day.
 */
export const calendarDay = (text?: string) => {
  if (!text) return undefined
  const [, year, month, day] = text.match(/^(\d{4})-(\d{2})-(\d{2})(?:T00:00(?::00(?:\.0+)?)?Z)?$/) ?? []
  if (year) return new Date(Number(year), Number(month) - 1, Number(day))
  const own = /^\d{2}-\d{2}-\d{4}$/.test(text) ? dayFromText(text) : new Date(text)
  return own && !Number.isNaN(own.getTime()) ? own : undefined
}
