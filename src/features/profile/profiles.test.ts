import { profileFrom } from '../../records/ProfileRecord'
import { birthdayText } from '../../utils/times'
import { titleOf } from './profiles'

test.each([
  [{ firstName: 'Ann', name: 'Old Name' }, "Ann's Profile"],
  [{ name: ' Ben $& Whitaker' }, "Ben's Profile"],
  [{ name: 'Wolfeschlegelsteinhausen Senior' }, ''],
  [{ firstName: null, name: null }, ''],
])('the profile of %p is called %p', (person, title) => {
  expect(titleOf(profileFrom({ _id: '1', ...person }))).toBe(title)
})

test.each([
  ['2001-03-01T00:00:00.000Z', '1st of March'],
  ['1988-06-11T00:00:00.000Z', '11th of June'],
  ['1988-12-22T00:00:00.000Z', '22nd of December'],
  ['nonsense', ''],
  ['', ''],
])('somebody born %p has a birthday on the %p', (dob, text) => {
  expect(birthdayText(dob)).toBe(text)
})
