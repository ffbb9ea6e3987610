import { isUnseen } from './isUnseen'
import { fullName, type NameStyle } from './people'

test.each<[NameStyle, object, string]>([
  ['card', { prefix: 'Fr.', firstName: 'John', lastName: 'Doe', name: 'Johnny' }, 'Fr. John Doe'],
  ['card', { firstName: 'Ann', suffix: 'Jr.' }, 'Ann Jr.'],
  ['card', { prefix: 'Sr.', name: 'Mary', suffix: '' }, 'Sr. Mary'],
  ['post', { name: 'Mary', firstName: 'Maria', prefix: '', suffix: null }, 'Mary'],
  ['post', { name: '', prefix: 'Fr.', firstName: 'John', lastName: 'Doe' }, 'Fr. John Doe'],
  ['post', { firstName: 'Ann', suffix: 'Jr.' }, 'Ann  Jr.'],
  ['row', { prefix: 'Fr.', name: 'John Doe', suffix: 'SJ' }, 'Fr. John Doe SJ'],
  ['row', { prefix: 'Fr.', suffix: 'SJ', firstName: 'John' }, 'Fr.  SJ'],
])('a name in a %s made from %j', (style, person, expected) => {
  expect(fullName(person, style)).toBe(expected)
})

test.each([
  ['\u200b\u202e \u3164', true],
  ['', true],
  ['👩\u200d👧', false],
  ['مريم', false],
])('nobody sees the name %j: %s', (name, expected) => {
  expect(isUnseen(name)).toBe(expected)
})
