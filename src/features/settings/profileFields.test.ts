import { editProfileRequest, joinParishes, profileRules, profileValues } from './profileFields'

const thomas = {
  name: 'Thomas Kelly',
  prefix: 'Fr.',
  userType: 2,
  relationStatus: 0,
  dob: '1968-05-17T00:00:00.000Z',
  phoneNumber: 0,
  partner: undefined,
  photos: ['a.jpg'],
  showGroupProfile: true,
}
const held = profileValues(thomas)

test.each([
  [
    'is not touched',
    {},
    { prefix: 'Fr.', relationStatus: 0, dob: '05-17-1968', phoneNumber: '', partner: null },
  ],
  [
    'turns lay: nobody has chosen a relationship, and the title goes',
    { userType: 1 },
    { prefix: '', relationStatus: 0 },
  ],
  [
    'hides a partner who was chosen before',
    { relationStatus: 2, partner: { partnerId: 'a' } },
    { relationStatus: 0, partner: { partnerId: 'a' } },
  ],
])('a profile that %s', (_what, changes, sent) => {
  const request = editProfileRequest({ ...held, ...changes }, thomas)
  expect(request).toMatchObject({ photos: ['a.jpg'], showGroups: true, instagramId: '', ...sent })
  expect(request).not.toHaveProperty('email')
})

test('each parish stands once, and one of them is the main one', () => {
  const [a, b] = [{ _id: 'a', default: true }, { _id: 'b' }]
  expect(joinParishes([a], [b, a]).map(one => [one._id, one.default])).toEqual([
    ['a', 1],
    ['b', 0],
  ])
  expect(joinParishes([b])).toEqual([{ _id: 'b', default: 1 }])
})

test.each([
  ['+63 912 34 56 78', []],
  ['12a3', ['Phone number must not contain alphabets.', 'Phone number should be 10 to 15 digit number.']],
  ['', []],
])('the phone number "%s"', (phoneNumber, faults) => {
  const rules = profileRules({ ...held, phoneNumber }, held)
  expect(rules.filter(([, isBroken]) => isBroken).map(([, , text]) => text)).toEqual(faults)
})
