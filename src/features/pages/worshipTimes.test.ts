import { parishTimes, serviceTypeList, timeConvert, weekdayLines } from './worshipTimes'

test.each([
  ['00:15', '12:15AM'],
  ['12:30:00', '12:30PM'],
  ['23:45', '11:45PM'],
  ['7:15', '7:15'],
  ['24:00', '24:00'],
  ['07:30 PM', '07:30 PM'],
  ['', ''],
])('%s reads %s', (time, text) => expect(timeConvert(time)).toBe(text))

test('days stand in lines, as they follow each other', () => {
  expect(
    weekdayLines([
      ['Sunday', '08:00'],
      ['Sunday'],
      ['Sunday', '10:30'],
      ['Monday ', '09:00'],
      ['Sunday', '18:00'],
    ]),
  ).toBe('Sunday: 8:00AM, 10:30AM\nMonday: 9:00AM\nSunday: 6:00PM')
})

const at = (service_typename: string, time_start: string) => ({
  day_of_week: 'Sunday',
  service_typename,
  time_start,
})
const mass_times_updated = [{ day: 'Sunday', time_string: '8:00 AM' }]
const mass_times = [{ day: 'Monday', times: '07:00 AM, 07:30 AM' }]
test.each([
  [
    'leave out what is no Mass',
    { church_worship_times: [at('Confessions', '07:00'), at('Weekend', '08:00')] },
    'Sunday: 8:00AM',
  ],
  [
    'are those entered by hand where there are no others',
    { church_worship_times: [], mass_times_updated },
    'Sunday: 8:00 AM',
  ],
  [
    'are those that a new parish came with',
    { church_worship_times: [], mass_times },
    'Monday: 07:00 AM, 07:30 AM',
  ],
])('the Masses of a parish %s', (_what, parish, lines) => expect(parishTimes(parish)).toBe(lines))

test('each kind of service is named once', () => {
  const kinds = ['Mass', 'Confession', undefined, 'Mass'].map(service_typename => ({ service_typename }))
  expect(serviceTypeList(kinds)).toBe('Mass, Confession')
})
