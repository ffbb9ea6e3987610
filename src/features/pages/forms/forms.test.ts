import { calendarDay, dayText } from '../../../utils/dates'
import { currentNotices } from '../../../utils/notices'
import { eventForm, isStartTooSoon } from './eventForm'
import { noValues, type Values } from './formKind'
import { groupForm } from './groupForm'
import { countryOf } from './parishForms'
import { timesBetween } from './timesBetween'

const values = (more: object): Values => ({ ...noValues, ...eventForm.start?.(undefined, {}), ...more })
const start = { startDay: '03-14-2099', startTime: '23:30' }

test.each([
  // An event lasts an hour at least, over midnight too.
  [{ ...start, endDay: '03-15-2099' }, { endTime: '00:20' }, { endTime: '' }],
  [{ ...start, endDay: '03-15-2099' }, { endTime: '00:30' }, {}],
  [start, { endDay: '03-13-2099' }, { endDay: '', endTime: '' }],
  [start, { endDay: '03-14-2099' }, { endTime: '' }],
  // What hung on the start is chosen anew, but not when the picker was only closed.
  [{ ...start, endDay: '03-15-2099' }, { startDay: '03-16-2099' }, { endDay: '', endTime: '' }],
  [{ ...start, endDay: '03-15-2099' }, { startDay: '03-14-2099' }, {}],
  [{ startDay: '01-01-2020' }, { startTime: '10:00' }, { startTime: '', endTime: '' }],
])('an event from %j with %j gets %j', (held, changes, expected) => {
  expect(eventForm.settle?.(values(held), changes)).toEqual(expected)
})

test('an event starts two hours from now at the earliest, less the minute that the form takes', () => {
  const at = (minutes: number) =>
    isStartTooSoon(
      values({ startDay: '06-01-2030', startTime: '12:00' }),
      new Date(2030, 5, 1, 10, minutes).getTime(),
    )
  expect([at(1), at(2)]).toEqual([false, true])
})

test.each(['2027-03-15T00:00:00.000Z', '2027-03-15', '03-15-2027', '2027-03-15T12:00:00.000Z'])(
  'the day of %s stays the same wherever the phone is',
  text => {
    expect(dayText(calendarDay(text)!)).toBe('03-15-2027')
  },
)

test.each([
  ['08:00', '09:00', 30, ['08:00 AM', '08:30 AM', '09:00 AM']],
  ['08:00', '', 30, ['08:00 AM']],
  ['08:00', '07:00', 5, []],
  ['00:00', '12:00', 720, ['12:00 AM', '12:00 PM']],
  ['', '09:00', 5, []],
])('services from %s to %s every %i minutes', (from, to, step, times) => {
  expect(timesBetween(from, to, step)).toEqual(times)
})

test.each([
  ['12 River Street, San Antonio, United States', 'United States'],
  ['Calle Mayor 3 Madrid', 'Madrid'],
])('%s lies in %s', (address, country) => {
  expect(countryOf(address)).toBe(country)
})

test('a group says of itself only what its form shows', () => {
  const filled = (takesGifts: boolean) => ({
    ...noValues,
    ...groupForm.start?.(undefined, {}),
    name: 'Choir',
    userName: '@choir',
    description: 'We sing',
    category: { category_name: 'Music', category_slug: 'music' },
    place: { address: 'San Antonio', at: [-98, 29] },
    picture: 'https://storage.example/choir.jpg',
    takesGifts,
  })
  const fault = (held: Values) => groupForm.rules(held, false).find(([isBroken]) => isBroken)?.[1]
  expect(fault(filled(false))).toBeUndefined()
  expect(fault(filled(true))).toBe('Please Enter Country')
  expect(fault({ ...filled(false), website: 'no address' })).toBe('Please enter valid website url.')
  const labels = (takesGifts: boolean) =>
    groupForm.fields(filled(takesGifts), false, {}).map(({ label }) => label)
  expect(labels(false)).not.toContain('Country')
  expect(labels(true)).toContain('Country')
  const pictures = { groupImage: 'file:///photo.jpg', groupBanner: 'https://storage.example/choir.jpg' }
  expect(groupForm.start?.(pictures, {})).toMatchObject({ picture: '', banner: pictures.groupBanner })
  expect(currentNotices().dialogs).toEqual([])
})
