import { type StringKey, Strings } from '../../localization/Strings'
import type { WorshipTime } from '../../records/ParishRecord'
import type { ServerRecord } from '../../types'

/** "18:05:00" as 6:05PM. What is no time of the 24-hour clock stays as it is. */
export const timeConvert = (time = '') => {
  const [, hour, minutes] = time.slice(0, 5).match(/^([01]\d|2[0-3]):([0-5]\d)$/) ?? []
  return hour ? `${Number(hour) % 12 || 12}:${minutes}${Number(hour) < 12 ? 'AM' : 'PM'}` : time
}

/** A line for each day with its times, in the order in which they come. */
export const weekdayLines = (services: readonly (readonly [day?: string, time?: string])[] = []) => {
  let lines = ''
  let current = ''
  for (const [day, time] of services) {
    if (!time) continue
    if (day === current) lines += ', '
    else {
      current = day ?? ''
      const name = current.trim()
      lines += `${lines && '\n'}${Strings[name as StringKey] ?? name}: `
    }
    lines += timeConvert(time)
  }
  return lines
}

/** The weekly services of a parish, from the list that its record has. */
export const parishTimes = ({ church_worship_times: times, mass_times_updated: others }: ServerRecord) =>
  weekdayLines(
    (times ?? others ?? []).map(({ day_of_week, time_start, day, time_string }: ServerRecord) =>
      times ? [day_of_week, time_start] : [day, time_string],
    ),
  )

/** What kinds of services there are, each once. */
export const serviceTypeList = (services: readonly WorshipTime[] = []) =>
  [...new Set(services.map(({ service_typename }) => service_typename).filter(Boolean))].join(', ')
