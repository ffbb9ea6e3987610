const two = (number: number) => String(number).padStart(2, '0')

/** A day as forms and the server write it: MM-DD-YYYY. */
export const dayText = (day: Date) =>
  `${two(day.getMonth() + 1)}-${two(day.getDate())}-${String(day.getFullYear()).padStart(4, '0')}`

export const dayFromText = (text: string) => {
  const [month, day, year] = text.split('-').map(Number)
  return year ? new Date(year, month - 1, day) : undefined
}

/** The same day some years ago; 28 February where that year has no 29th. */
export const yearsBefore = (day: Date, years: number) => {
  const then = new Date(day.getFullYear() - years, day.getMonth(), day.getDate())
  return then.getMonth() === day.getMonth() ? then : new Date(then.getFullYear(), day.getMonth() + 1, 0)
}
