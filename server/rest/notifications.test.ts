import { ask, expectCodes, world } from './cases'

const requests = async () =>
  (await ask('POST /notificationList', { action: 'friendrequest', limit: 100 }, 'maria')).response.data
const idsOf = (rows: { _id: string }[]) => rows.map(({ _id }) => _id)
const counts = async () => (await ask('GET /getNotificationNRequestCount', {}, 'maria')).response

test('a request waits until it is answered, whatever becomes of the list', async () => {
  const before = idsOf(await requests())
  expect(before.length).toBeGreaterThan(10)
  expect(await counts()).toMatchObject({ friendNotification: before.length })
  await ask('POST /clearNotification', {}, 'maria')
  const { notif } = (await ask('POST /notificationList', { limit: 100 }, 'maria')).response
  expect([idsOf(notif), idsOf(await requests())]).toEqual([before, before])
  expect(await counts()).toEqual({ friendNotification: before.length, totalNotification: 0 })

  const answers: [type: number, about: string, line: string, body: object][] = [
    [111, 'first-aid', 'POST /acceptGroupJoinRequest', { action: 1 }],
    [113, 'council', 'POST /joinGroup', { id: 'council', action: true }],
    [131, 'hughes-garden', 'DELETE /leaveBusiness', { id: 'hughes-garden', action: true }],
    [9, 'brigid-choir', 'POST /groupCoAdminAcceptDecline', { groupId: 'brigid-choir', action: true }],
    [
      138,
      'corner-bakery',
      'POST /businessCoAdminAcceptDecline',
      { businessId: 'corner-bakery', action: false },
    ],
    [146, 'holy-family', 'POST /parishCoAdminAcceptDecline', { parishId: 'holy-family', action: true }],
  ]
  for (const [type, about, line, body] of answers) {
    const held = await requests()
    const row = held.find(
      (one: { type: number; ObjectId: string }) => one.type === type && one.ObjectId === about,
    )
    expect({ type, row }).toMatchObject({ row: { sender: expect.any(String) } })
    expect((await ask(line, { id: row._id, ...body }, 'maria')).code).toBe(200)
    expect(idsOf(await requests())).toEqual(idsOf(held).filter(id => id !== row._id))
  }
})

test('an invitation goes with its page', async () => {
  const pages = async () => (await requests()).map(({ ObjectId }: { ObjectId: string }) => ObjectId)
  expect(await pages()).toContain('council')
  await ask('DELETE /deleteGroup', { id: 'council' }, world.ties.to('council', 'admin')[0])
  expect(await pages()).not.toContain('council')
})

test('only the receiver marks a notice as read', async () => {
  const [{ _id: notificationId }] = (await ask('POST /notificationList', {}, 'maria')).response.notif
  const { totalNotification } = await counts()
  await expectCodes([
    ['ruth', 'POST /readNotification', { notificationId }, 403],
    ['maria', 'POST /readNotification', { notificationId }, 200],
    ['maria', 'POST /notificationList', { action: 'all' }, 400],
  ])
  expect(await counts()).toMatchObject({ totalNotification: totalNotification - 1 })
})

test('phones hear of what happens, unless their owner does not want it', async () => {
  const pushToken = 'phone-of-ruth'
  await ask('POST /updateDeviceInfo', { pushToken }, 'ruth')
  const invite = (id: string) =>
    ask('POST /addGroupMember', { id, userArray: ['ruth'], inviteStatus: true }, 'maria')
  world.ties.set('ruth', 'follows', 'soup-kitchen', false)
  world.ties.set('ruth', 'follows', 'first-aid', false)
  await invite('first-aid')
  world.people.find(({ _id }) => _id === 'ruth')!.groupNotification = false
  await invite('soup-kitchen')
  expect(world.pushed.filter(({ to }) => to === pushToken)).toEqual([
    { to: pushToken, data: expect.objectContaining({ type: '113', objectId: 'first-aid' }) },
  ])
})
