import { locale } from '../localization/locale'
import { type Language, Strings } from '../localization/Strings'
import { calendarDay } from './dates'

const minute = 60
const hour = 60 * minute
const day = 24 * hour
/** From the longest to the shortest. */
const lengths = [365 * day, 30 * day, 7 * day, day, hour, minute]

interface Words {
  now: string
  /** One and many of each length: years, months, weeks, days, hours, minutes. */
  units: [one: string, many: string][]
  tell: (amount: string) => string
}

const same = (...words: string[]): Words['units'] => words.map(word => [word, word])

const words: Record<Language, Words> = {
  'en-US': {
    now: 'just now',
    units: [
      ['year', 'years'],
      ['month', 'months'],
      ['week', 'weeks'],
      ['day', 'days'],
      ['hour', 'hours'],
      ['minute', 'minutes'],
    ],
    tell: amount => `${amount} ago`,
  },
  es: {
    now: 'ahora mismo',
    units: [
      ['año', 'años'],
      ['mes', 'meses'],
      ['semana', 'semanas'],
      ['día', 'días'],
      ['hora', 'horas'],
      ['minuto', 'minutos'],
    ],
    tell: amount => `hace ${amount}`,
  },
  fi: {
    now: 'ngayon lang',
    units: same('taon', 'buwan', 'linggo', 'araw', 'oras', 'minuto'),
    tell: amount => `${amount} ang nakalipas`,
  },
}

/** The longest unit of which at least so many have passed. */
const ago = (least: number, time?: string, language = Strings.getLanguage(), now = Date.now()) => {
  const seconds = (now - Date.parse(time ?? '')) / 1000
  if (Number.isNaN(seconds)) return ' '
  const unit = lengths.findIndex(length => seconds >= least * length)
  const { now: justNow, units, tell } = words[language]
  if (unit < 0) return justNow
  const count = Math.floor(seconds / lengths[unit])
  return tell(`${count} ${units[unit][count === 1 ? 0 : 1]}`)
}

/** "3 hours ago", in the app's language unless another is asked for. A single blank stands for no time. */
export const timeAgo = (time?: string, language?: Language, now?: number) => ago(1, time, language, now)
/** The same where one of a unit is told in the next smaller one: "36 hours ago". */
export const relativeDate = (time?: string, language?: Language, now?: number) => ago(2, time, language, now)

/** "Mar 7, 2021", as the app's language writes it. */
export const shortDay = (text?: string) =>
  calendarDay(text)?.toLocaleDateString(locale(), { year: 'numeric', month: 'short', day: 'numeric' })

/** "4:57 PM", as the app's language writes it. */
export const timeOfDay = (moment?: Date) =>
  moment?.toLocaleTimeString(locale(), { hour: 'numeric', minute: '2-digit' })

const endings = ['th', 'st', 'nd', 'rd']
export const ordinal = (number: number) => {
  const isTeen = number > 10 && number < 14
  return `${number}${(!isTeen && endings[number % 10]) || endings[0]}`
}

/** "5th of March", of a day whose year is nobody's business. */
export const birthdayText = (text?: string) => {
  const day = calendarDay(text)
  if (!day) return ''
  return locale() === 'en-US'
    ? `${ordinal(day.getDate())} of ${day.toLocaleDateString(locale(), { month: 'long' })}`
    : day.toLocaleDateString(locale(), { month: 'long', day: 'numeric' })
}
