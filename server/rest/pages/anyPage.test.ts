import { ask, expectCodes, world } from '../cases'

test('who may not read a page gets its name and picture, and does nothing on it', async () => {
  for (const id of ['night-shift', 'first-aid-evening', 'thompson-words'])
    world.ties.set('thomas', 'follows', id, false)
  const { response } = await ask('POST /groupDetail', { id: 'night-shift' }, 'thomas')
  expect(response).toMatchObject({ groupName: 'Night Shift Prayers', groupImage: expect.any(String) })
  const secrets = ['groupDescription', 'groupEmail', 'groupCreatedById', 'location', 'distance']
  expect(secrets.filter(field => response[field] !== undefined)).toEqual([])
  expect(response.groupMember).toEqual([])

  const on = (postOnType: string, id: string) => ({ description: 'Hi', postOnType, postedOnId: [{ id }] })
  await expectCodes([
    ['thomas', 'POST /postData', on('event', 'first-aid-evening'), 403],
    ['thomas', 'POST /postData', on('business', 'thompson-words'), 403],
    ['thomas', 'POST /addSponsor', { id: 'first-aid-evening', sponsorById: '["thomas"]' }, 403],
    ['thomas', 'POST /sponsorList', { id: 'first-aid-evening' }, 403],
    ['thomas', 'POST /saveReview', { reviewerId: 'thompson-words', rating: 1 }, 403],
    ['thomas', 'POST /addEndorsed', { id: 'night-shift' }, 403],
  ])
})
