import { parishTimes, serviceTypeList, timeConvert, weekdayLines } from './worshipTimes'

test.each([
  ['00:15', '12:15AM'],
  ['12:30:00', '12:30PM'],
  ['23:45', '11:45PM'],
  ['7:15', '7:15'],
  ['24:00', '24:00'],
  ['9:30 AM', '9:30 AM'],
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

test('a parish without services of its own has those that were entered by hand', () => {
  const mass_times_updated = [{ day: 'Sunday', time_string: '8:00 AM' }]
  expect(parishTimes({ mass_times_updated })).toBe('Sunday: 8:00 AM')
  expect(parishTimes({ mass_times_updated, church_worship_times: [] })).toBe('')
})

test('each kind of service is named once', () => {
  const kinds = ['Mass', 'Confession', undefined, 'Mass'].map(service_typename => ({ service_typename }))
  expect(serviceTypeList(kinds)).toBe('Mass, Confession')
})
