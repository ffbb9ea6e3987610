import { ask, expectCodes, world } from '../cases'

test('who may not read a page gets its name and picture, and does nothing on it', async () => {
  for (const id of ['night-shift', 'first-aid-evening', 'thompson-words'])
    world.ties.set('thomas', 'follows', id, false)
  const { response } = await ask('POST /groupDetail', { id: 'night-shift' }, 'thomas')
  expect(response).toMatchObject({ groupName: 'Night Shift Prayers', groupImage: expect.any(String) })
  const secrets = ['groupDescription', 'groupEmail', 'groupCreatedById', 'location', 'distance']
  expect(secrets.filter(field => response[field] !== undefined)).toEqual([])
  expect(response.groupMember).toBe(undefined)

  const on = (postOnType: string, id: string) => ({ description: 'Hi', postOnType, postedOnId: [{ id }] })
  await expectCodes([
    ['thomas', 'POST /postData', on('event', 'first-aid-evening'), 403],
    ['thomas', 'POST /postData', on('business', 'thompson-words'), 403],
    ['thomas', 'POST /addSponsor', { id: 'first-aid-evening', sponsorById: '["thomas"]' }, 403],
    ['thomas', 'POST /sponsorList', { id: 'first-aid-evening' }, 403],
    ['thomas', 'POST /saveReview', { reviewerId: 'thompson-words', rating: 1 }, 403],
    ['thomas', 'POST /addEndorsed', { id: 'night-shift' }, 403],
    // Neither who belongs there nor where it meets can be found out on the way round by others.
    ['thomas', 'POST /friendList', { id: 'maria', groupId: 'night-shift' }, 403],
    ['thomas', 'POST /friendList', { id: 'maria', eventId: 'first-aid-evening' }, 403],
    ['thomas', 'POST /groupMemberList', { id: 'soup-kitchen', eventId: 'first-aid-evening' }, 403],
  ])
  world.group.find(({ _id }) => _id === 'night-shift')!.full_address = '7 Hidden Lane'
  await expectCodes([
    ['thomas', 'POST /nearByGroupList', { search: 'hidden lane' }, 225],
    ['maria', 'POST /nearByGroupList', { search: 'hidden lane' }, 200],
  ])
})

test('a visitor reads who and what belongs to a parish, and nothing of a group', async () => {
  const { response } = await ask('POST /parishJoinee', { id: 'st-brigid' })
  expect(response.data).not.toEqual([])
  await expectCodes([
    ['', 'POST /connectedGroupsByParish', { id: 'st-brigid' }, 200],
    ['', 'POST /parishJoinee', { id: 'night-shift' }, 403],
    ['', 'POST /parishJoinee', { id: 'soup-kitchen' }, 403],
    ['', 'POST /groupMemberList', { id: 'soup-kitchen' }, 401],
  ])
})

test('a post on a closed page says so', async () => {
  const marks = async (id: string) =>
    (await ask('POST /groupFeeds', { id }, 'maria')).response.data.map(
      ({ isPrivate }: { isPrivate: boolean }) => isPrivate,
    )
  world.ties.set('maria', 'follows', 'night-shift')
  await ask(
    'POST /postData',
    { description: 'Hi', postOnType: 'group', postedOnId: [{ id: 'night-shift' }] },
    'maria',
  )
  expect(new Set(await marks('night-shift'))).toEqual(new Set([true]))
  expect(new Set(await marks('soup-kitchen'))).toEqual(new Set([false]))
})
