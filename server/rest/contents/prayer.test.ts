import { ask, expectCodes, expectRefusals, world } from '../cases'

const list = async (who: string, body: object = {}) =>
  (await ask('POST /prayerRequestList', { limit: 100, ...body }, who)).response.data as Record<string, any>[]

test('a prayer without a name does not tell whose it is', async () => {
  const prayer = { prayerDescription: 'For my secret', isNameShow: true }
  const { _id: id } = (await ask('POST /savePrayerRequest', prayer, 'ruth')).response
  const [[seen], [own]] = [await list('maria'), await list('ruth')]
  expect([seen._id, seen.userId, seen.userName, own.userId]).toEqual([id, '', '', 'ruth'])
  // Whoever blocks one after the other would see which prayers go with them.
  world.ties.set('maria', 'blocks', 'ruth')
  expect((await list('maria'))[0]._id).toBe(id)
  world.ties.set('maria', 'blocks', 'ruth', false)
  await expectCodes([
    ['maria', 'PUT /editPrayerRequest', { id, ...prayer }, 403],
    ['maria', 'DELETE /deletePrayerRequest', { id }, 403],
    ['ruth', 'PUT /editPrayerRequest', { id, ...prayer, isNameShow: false }, 200],
  ])
  expect((await list('maria'))[0]).toMatchObject({ userId: 'ruth', prayerCount: 0 })

  for (const likeStatus of [true, true]) await ask('PUT /prayerCount', { id, likeStatus }, 'maria')
  expect((await list('maria'))[0]).toMatchObject({ likeStatus: true, prayerCount: 1 })
  await ask('DELETE /deletePrayerRequest', { id }, 'ruth')
  expect((await list('maria')).map(({ _id }) => _id)).not.toContain(id)
  await expectRefusals([
    ['POST /savePrayerRequest', { isNameShow: false }, 'prayerDescription'],
    ['POST /prayerRequestList', { sort: 4 }, 'sort'],
  ])
})

test('prayers come as they are asked for', async () => {
  const counts = (await list('maria', { sort: 1 })).map(({ prayerCount }) => prayerCount)
  expect(counts).toEqual([...counts].sort((a, b) => b - a))
  expect((await list('lucia', { sort: 3 }))[0].userId).toBe('lucia')
  world.ties.set('walter', 'blocks', 'maria')
  expect((await list('maria')).map(({ userId }) => userId)).not.toContain('walter')
})
