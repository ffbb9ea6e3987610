import { type StringKey, Strings } from '../../localization/Strings'
import type { ParishRecord, WorshipTime } from '../../records/ParishRecord'

/** "18:05:00" as 6:05PM. What is no time of the 24-hour clock stays as it is. */
export const timeConvert = (time = '') => {
  const [, hour, minutes] = time.match(/^([01]\d|2[0-3]):([0-5]\d)(:\d\d)?$/) ?? []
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

const isMass = ({ service_typename = '' }: WorshipTime) =>
  !/confess|reconcil|adoration|devotion|rosary|novena/i.test(service_typename)

/** The Masses of a week in a parish: those that its record lists, or else what somebody has entered by hand. */
export const parishTimes = ({
  church_worship_times: services,
  mass_times_updated: updated,
  mass_times: entered,
}: Pick<ParishRecord, 'church_worship_times' | 'mass_times_updated' | 'mass_times'>) => {
  const masses: WorshipTime[] = services?.filter(isMass) ?? []
  if (masses.length)
    return weekdayLines(masses.map(({ day_of_week, time_start }) => [day_of_week, time_start]))
  return weekdayLines(
    updated?.length
      ? updated.map(({ day, time_string }) => [day, time_string])
      : entered?.map(({ day, times }) => [day, times]),
  )
}

/** What kinds of services there are, each once. */
export const serviceTypeList = (services: readonly WorshipTime[] = []) =>
  [...new Set(services.map(({ service_typename }) => service_typename).filter(Boolean))].join(', ')
