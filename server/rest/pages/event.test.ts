import { addPerson } from '../../people'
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

test('an event of a closed page is told to those alone who belong there, and to its guests', async () => {
  const hoops = world.event.find(({ _id }) => _id === 'hoops-cup')!
  Object.assign(hoops, { eventForId: 'night-shift' })
  world.ties.cut(hoops._id)
  const near = { action: 'nearby', limit: 100 }
  const isListed = async (who: string) =>
    JSON.stringify(await ask('POST /eventList', near, who)).includes(hoops._id)
  expect([await isListed('isabel'), await isListed('ruth')]).toEqual([true, false])
  const attend = { id: hoops._id, attendStatus: true }
  await expectCodes([['ruth', 'POST /eventAttend', attend, 403]])
  world.ties.set('ruth', 'invited', hoops._id)
  await expectCodes([
    ['ruth', 'POST /eventAttend', attend, 200],
    ['isabel', 'POST /eventAttend', attend, 200],
  ])
  world.ties.set('isabel', 'admin', 'night-shift')
  await ask('DELETE /deleteGroup', { id: 'night-shift' }, 'isabel')
  expect(await isListed('thomas')).toBe(false)
})

test('a large parish may invite all its followers to an event, not the first of them alone', async () => {
  for (let i = 0; i < 120; i++) {
    const { _id } = addPerson(world, { email: '', firstName: 'Ann', lastName: `${i}`, username: `@ann_${i}` })
    world.ties.set(_id, 'follows', 'st-brigid')
  }
  const { response } = await ask(
    'POST /parishJoinee',
    { id: 'st-brigid', eventId: 'picnic' },
    'st-brigid-office',
  )
  expect(response.data).toHaveLength(world.ties.to('st-brigid', 'follows').length)
})
