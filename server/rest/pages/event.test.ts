import { ask, expectCodes, world } from '../cases'

test('a guest of an event stands where the answer puts him', async () => {
  const id = 'first-aid-evening'
  world.ties.set('ruth', 'follows', id, false)
  const sections = async () => {
    const { response } = await ask('POST /guestList', { id, limit: 100 }, 'maria')
    return Object.keys(response).filter(name => JSON.stringify(response[name]).includes('"ruth"'))
  }
  const invitations = async () =>
    (await ask('POST /eventList', { action: 'myevents' }, 'ruth')).response.invitesEvents?.map(
      (row: { _id: string }) => row._id,
    ) ?? []
  await ask('POST /eventInvite', { id, invitedUserId: ['ruth'] }, 'maria')
  expect([await sections(), await invitations()]).toEqual([['invitedGoing'], expect.arrayContaining([id])])
  await ask('POST /eventAccept', { id, attendStatus: true }, 'ruth')
  expect([await sections(), await invitations()]).toEqual([
    [expect.stringMatching('(friend|other)Going')],
    expect.not.arrayContaining([id]),
  ])
  await ask('POST /eventAttend', { id, attendStatus: false }, 'ruth')
  expect(await sections()).toEqual([])
})

test('a private event is for its guests, and its guests are for its host to choose', async () => {
  world.ties.set('thomas', 'follows', 'first-aid-evening', false)
  await expectCodes([
    ['thomas', 'POST /eventAttend', { id: 'first-aid-evening', attendStatus: true }, 403],
    ['ruth', 'POST /eventInvite', { id: 'food-drive', invitedUserId: ['walter'] }, 403],
    ['ruth', 'POST /addSponsor', { id: 'food-drive', sponsorById: '["thomas"]' }, 403],
  ])
})
