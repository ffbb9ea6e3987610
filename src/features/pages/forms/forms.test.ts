import { faultsOf } from '../../../forms/fields'
import { Strings } from '../../../localization/Strings'
import { calendarDay, dayText } from '../../../utils/dates'
import { eventForm, settle, timeRules } from './eventForm'
import { groupForm } from './groupForm'
import { countryOf } from './parishForms'
import { rising, timesBetween } from './timesBetween'

const event = (more: object) => ({ ...eventForm.start(undefined, {}), ...more })
const begins = { startDay: '03-14-2099', startTime: '23:30' }

test.each([
  [{ endTime: '00:20', endDay: '03-15-2099' }, ['endTime']],
  [{ endTime: '00:30', endDay: '03-15-2099' }, []],
  [{ endDay: '03-13-2099' }, ['endDay']],
  [{ endDay: '03-14-2099' }, []],
])('an event lasts an hour at least, over midnight too: %j', (ends, wrong) => {
  const values = event({ ...begins, ...ends })
  const broken = timeRules(values, event({})).filter(([, isBroken]) => isBroken)
  expect(broken.map(([name]) => name)).toEqual(wrong)
})

test.each([
  [{ startDay: '03-16-2099' }, { endDay: '', endTime: '' }],
  [{ startTime: '10:00' }, { endTime: '' }],
  // The picker was only closed.
  [{ startDay: '03-14-2099' }, {}],
])('what hangs on the start of an event is chosen anew after %j', (changes, expected) => {
  expect(settle(event({ ...begins, endDay: '03-15-2099' }), changes)).toEqual(expected)
})

test('an event starts two hours from now at the earliest, less the minute that the form takes', () => {
  const today = event({ startDay: '06-01-2030', startTime: '12:00' })
  const isRefused = (before: object, hour: number, minutes: number) =>
    timeRules(today, event(before), new Date(2030, 5, 1, hour, minutes).getTime())[0][1]
  expect([isRefused({}, 10, 1), isRefused({}, 10, 2)]).toEqual([false, true])
  // One that has begun can be changed, but not moved to a day that is over.
  expect(isRefused(today, 14, 0)).toBe(false)
  expect(isRefused({ ...today, startDay: '06-03-2030' }, 14, 0)).toBe(true)
})

test.each([
  [{ publicEvent: false }, false],
  [{ publicEvent: 1 }, true],
  [undefined, true],
])('the form of the event %j has it open to all: %s', (held, isPublic) =>
  expect(eventForm.start(held, {}).isPublic).toBe(isPublic),
)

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

test('times that were added later stand in their place', () =>
  expect(rising(['05:00 PM', '12:15 PM', '09:00 AM', '12:30 AM', '09:00 AM'])).toEqual([
    '12:30 AM',
    '09:00 AM',
    '12:15 PM',
    '05:00 PM',
  ]))

test.each([
  ['12 River Street, San Antonio, United States', 'United States'],
  ['Calle Mayor 3 Madrid', 'Madrid'],
])('%s lies in %s', (address, country) => {
  expect(countryOf(address)).toBe(country)
})

test('a group says of itself only what its form shows', () => {
  const filled = (takesGifts: boolean) => ({
    ...groupForm.start(undefined, {}),
    name: 'Choir',
    userName: '@choir',
    description: 'We sing',
    category: { category_name: 'Music', category_slug: 'music' },
    place: { address: 'San Antonio', at: [-98, 29] },
    picture: 'https://storage.example/choir.jpg',
    takesGifts,
  })
  type Values = ReturnType<typeof filled>
  const faults = (held: Values) => faultsOf(held, groupForm.fields(held, false, {}), [])
  expect(faults(filled(false))).toEqual({})
  expect(faults(filled(true))).toMatchObject({ country: 'Please Enter Country', phone: Strings.enterPhone })
  expect(faults({ ...filled(false), website: 'no address' })).toEqual({ website: Strings.enterValidUrl })
  const pictures = { groupImage: 'file:///photo.jpg', groupBanner: 'https://storage.example/choir.jpg' }
  expect(groupForm.start(pictures, {})).toMatchObject({ picture: '', banner: pictures.groupBanner })
})
