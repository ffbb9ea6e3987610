import type { Spot } from '../../world'
import { ask, expectCodes, expectRefusals, world } from '../cases'

const idsOf = async (line: string, body: object, who: string): Promise<string[]> => {
  const { data } = (await ask(line, { limit: 100, ...body }, who)).response
  return data.map((row: { _id: string }) => row._id)
}

test('each step of a friendship needs the one before it', async () => {
  const to = (id: string, status: string) => ({ id, status })
  const request = 'POST /friendRequest'
  for (const [one, other] of [
    ['ruth', 'sofia'],
    ['sofia', 'ruth'],
  ])
    world.ties.set(one, 'friend', other, false)
  await expectCodes([
    ['ruth', request, to('sofia', 'accept'), 409],
    ['ruth', request, to('sofia', 'unfriend'), 409],
    ['ruth', request, to('sofia', 'send'), 200],
    ['ruth', request, to('sofia', 'send'), 409],
    ['sofia', request, to('ruth', 'send'), 409],
    ['ruth', request, to('sofia', 'accept'), 409],
    ['ruth', request, to('sofia', 'ignore'), 200],
    ['sofia', request, to('ruth', 'accept'), 409],
    ['sofia', request, to('ruth', 'send'), 200],
    ['ruth', request, to('sofia', 'reject'), 200],
    ['ruth', request, to('sofia', 'send'), 200],
  ])
  expect(await idsOf('POST /friendRequestList', {}, 'sofia')).toContain('ruth')
  const notices = async () =>
    (await ask('POST /notificationList', {}, 'sofia')).response.notif.filter(
      ({ sender }: { sender: string }) => sender === 'ruth',
    )
  expect(await notices()).toEqual([expect.objectContaining({ type: 106 })])
  await expectCodes([['sofia', request, to('ruth', 'accept'), 200]])
  expect(await notices()).toEqual([])
  expect(await idsOf('POST /friendList', {}, 'ruth')).toContain('sofia')
  await expectCodes([
    ['ruth', request, to('sofia', 'unfriend'), 200],
    ['ruth', request, to('ruth', 'send'), 403],
    ['ruth', request, to('st-brigid-office', 'send'), 403],
    ['dean', request, to('maria', 'send'), 404],
  ])
  expect(await idsOf('POST /friendList', {}, 'sofia')).not.toContain('ruth')
  await expectRefusals([[request, to('sofia', 'befriend'), 'status']])
})

test('endorsers are told of people and of open pages', async () => {
  world.ties.set('ruth', 'endorses', 'walter')
  expect((await idsOf('POST /endorsedList', { id: 'walter' }, 'maria'))[0]).toBe('ruth')
  expect(await idsOf('POST /endorsedList', { id: 'st-brigid' }, 'maria')).not.toHaveLength(0)
  await expectCodes([
    ['thomas', 'POST /endorsedList', { id: 'night-shift' }, 403],
    ['dean', 'POST /endorsedList', { id: 'maria' }, 404],
    ['dean', 'POST /endorsedList', { id: 'nobody' }, 404],
  ])
})

test('people are found by where one is, and nobody by a distance they hide', async () => {
  const coordinates = '[-9.05,53.27]'
  const [nearest] = await idsOf('POST /nearByUserList', { coordinates }, 'maria')
  expect(['aoife', 'ciaran']).toContain(nearest)
  world.people.find(({ _id }) => _id === nearest)!.hideDistance = true
  const { near, far, totalResults } = (
    await ask('POST /searchPeopleV2', { coordinates, limit: 100 }, 'maria')
  ).response
  const ids = (rows: { _id: string }[]) => rows.map(({ _id }) => _id)
  expect(ids(near)).not.toContain(nearest)
  expect(ids(far)).toContain(nearest)
  expect(near.length + far.length).toBe(totalResults)
  await expectRefusals([['POST /nearByUserList', { coordinates: '53.27' }, 'coordinates']])
})

test('no distance tells in which house somebody lives', async () => {
  const claire = world.people.find(({ _id }) => _id === 'claire')!
  const body = { coordinates: '[-98.48,29.42]', searchKey: 'Claire Thompson' }
  const distances = new Set<number>()
  for (const loc of [[-98.484, 29.427] as Spot, [-98.477, 29.433] as Spot]) {
    claire.loc = loc
    distances.add((await ask('POST /nearByUserList', body, 'ben')).response.data[0].distance)
  }
  expect(distances.size).toBe(1)
})

test('recommended people are no friends, and stay when they have been asked', async () => {
  const before = await idsOf('POST /recommendUserList', {}, 'maria')
  const friends = world.ties.from('maria', 'friend')
  expect(before.filter(id => friends.includes(id))).toEqual([])
  await ask('POST /friendRequest', { id: before[0], status: 'send' }, 'maria')
  expect(await idsOf('POST /recommendUserList', {}, 'maria')).toEqual(before)
})

test('two who like each other are told so, and none is offered twice', async () => {
  for (const [id, gender] of [
    ['olivia', 2],
    ['ben', 1],
  ] as const)
    Object.assign(world.people.find(({ _id }) => _id === id)!, {
      gender,
      relationStatus: 1,
      showProfileMatch: true,
    })
  world.ties.set('ben', 'friend', 'olivia', false)
  world.ties.set('olivia', 'friend', 'ben', false)
  expect(await idsOf('POST /findMatch', { skip: 0 }, 'ben')).toContain('olivia')
  await expectCodes([
    ['ben', 'POST /rightSwipe', { id: 'olivia' }, 200],
    ['olivia', 'POST /rightSwipe', { id: 'ben' }, 270],
  ])
  expect(await idsOf('POST /findMatch', { skip: 0 }, 'ben')).not.toContain('olivia')
})
