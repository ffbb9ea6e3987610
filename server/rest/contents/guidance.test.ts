import { ask, expectCodes, expectRefusals, world } from '../cases'

test('a director is asked, accepts, and guides from then on', async () => {
  const statusOf = async (id: string) => {
    const { recommend } = (await ask('POST /spritualdirectorlist', { coordinates: '[]' }, 'claire')).response
    return recommend.find((row: { _id: string }) => row._id === id)?.friendRequestStatus
  }
  expect(await statusOf('agnes')).toBe(0)
  await expectCodes([
    ['claire', 'POST /spritualFriendRequest', { id: 'samuel', status: 'send' }, 404],
    ['claire', 'POST /spritualFriendRequest', { id: 'agnes', status: 'send' }, 200],
    ['claire', 'POST /spritualFriendRequest', { id: 'agnes', status: 'send' }, 403],
  ])
  expect(await statusOf('agnes')).toBe(1)
  const { data } = (await ask('POST /spritualPendingFriendRequest', { skip: 0, limit: 10 }, 'agnes')).response
  expect(data.map(({ _id }: { _id: string }) => _id)).toContain('claire')
  await expectCodes([
    ['agnes', 'POST /spritualFriendRequest', { id: 'claire', status: 'accept' }, 200],
    ['agnes', 'POST /spritualFriendRequest', { id: 'claire', status: 'accept' }, 404],
  ])
  expect(await statusOf('agnes')).toBe(2)
  // Each of them sees the other.
  for (const [who, id] of [
    ['claire', 'agnes'],
    ['agnes', 'claire'],
  ])
    expect((await ask('POST /guidanceDetail', { id }, who)).response.guidanceFollowStatus).toBe(1)
})

test('whoever offers guidance stands in the list', async () => {
  await ask('POST /addspritualdirector', { action: 1 }, 'claire')
  const rows = async (action: string) =>
    (await ask('POST /spritualdirectorlist', { action, skip: 0, limit: 50, coordinates: '[]' }, 'maria'))
      .response.recommend
  const near = await rows('Cerca de ti::')
  expect(near.map(({ _id }: { _id: string }) => _id)).toContain('claire')
  world.people.find(({ _id }) => _id === 'claire')!.hideDistance = true
  expect((await rows('')).find(({ _id }: { _id: string }) => _id === 'claire').distance).toBeUndefined()
  expect(near).not.toEqual(await rows('Recommended:'))
  await expectRefusals([['POST /spritualdirectorlist', { action: 'Nearby:', coordinates: '[]' }, 'action']])
})

test("a director's feed holds what they have posted themselves", async () => {
  const asked = { filterByUserId: 'agnes', skip: 0, limit: 50 }
  const { data } = (await ask('POST /feedsList', asked, 'maria')).response
  const writers = data.map((post: any) => post.user.userId)
  expect(new Set(writers)).toEqual(new Set(['agnes']))
})
