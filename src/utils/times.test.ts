import type { Language } from '../localization/Strings'
import { relativeDate, timeAgo } from './times'

const now = Date.parse('2026-03-01T12:00:00Z')

it.each<[string | undefined, Language, string]>([
  ['2026-03-01T11:59:01Z', 'en-US', 'just now'],
  // a clock that runs ahead of this one
  ['2026-03-01T12:05:00Z', 'es', 'ahora mismo'],
  ['2026-03-01T11:59:00Z', 'en-US', '1 minute ago'],
  ['2026-03-01T09:30:00Z', 'es', 'hace 2 horas'],
  ['2026-02-28T12:00:00Z', 'fi', '1 araw ang nakalipas'],
  ['2026-02-10T12:00:00Z', 'en-US', '2 weeks ago'],
  ['2026-01-20T12:00:00Z', 'es', 'hace 1 mes'],
  ['2023-03-01T12:00:00Z', 'en-US', '3 years ago'],
  ['', 'en-US', ' '],
  [undefined, 'es', ' '],
  ['soon', 'fi', ' '],
])('tells %p in %s as "%s"', (time, language, told) => {
  expect(timeAgo(time, language, now)).toBe(told)
})

it.each([
  ['2026-03-01T11:58:01Z', 'just now'],
  ['2026-03-01T11:58:00Z', '2 minutes ago'],
  ['2026-02-28T00:00:00Z', '36 hours ago'],
])('tells %p without a single unit as "%s"', (time, told) => {
  expect(relativeDate(time, 'en-US', now)).toBe(told)
})
