import type { Call } from '../../http'
import { helpDesk } from '../../outside/helpDesk'
import { ask, expectCodes, expectRefusals, origin, world } from '../cases'

const notify = 'POST /chatNotification'
const message = { senderName: 'The Bishop', title: '', description: 'Hi', type: 1 }

test('a message reaches the phones of those who may hear of it, under the sender’s own name', async () => {
  for (const id of ['maria', 'dean', 'ruth', 'walter'])
    await ask('POST /updateDeviceInfo', { pushToken: `phone of ${id}` }, id)
  const group = world.chat.get() as any
  const room = Object.keys(group.groupChatMember).find(
    id => group.inbox.maria[id].name === 'Friday soup crew',
  )!
  const toRuth = { userId: ['maria', 'dean', 'ruth'], message }
  // Nothing is told that does not stand in the room.
  await ask(notify, toRuth, 'maria')
  expect(world.pushed).toEqual([])
  for (const [place, user_id] of [
    ['ruth-maria', 'maria'],
    [room, 'maria'],
    ['maria-corner-bakery-grace', 'grace'],
    ['maria-corner-bakery-ben', 'ben'],
  ])
    world.chat.put(`chatrooms/${place}/said`, { user_id, text: 'Hi' })
  await ask(notify, toRuth, 'maria')
  expect(world.pushed).toEqual([
    {
      to: 'phone of ruth',
      data: expect.objectContaining({ name: 'Maria Santos', chatRoomId: 'ruth-maria' }),
    },
  ])
  const inGroup = { ...message, title: 'Friday soup crew', type: 2, chatRoomId: room }
  await ask(notify, { userId: ['ruth', 'walter'], message: inGroup }, 'maria')
  expect(world.pushed.slice(1).map(({ to }) => to)).toEqual(['phone of walter'])
  // Without a room of that name, it is the sender who speaks.
  await ask(notify, { userId: ['ruth'], message: { ...message, title: 'The Bishop', type: 2 } }, 'maria')
  expect(world.pushed.map(({ data }) => data.title)).toEqual([
    'Maria Santos',
    'Friday soup crew',
    'Maria Santos',
  ])

  // A business speaks in its own room alone, and nobody reaches whoever has blocked them.
  world.pushed.length = 0
  for (const [chatRoomId, by, to] of [
    ['maria-corner-bakery-grace', 'grace', 'maria'],
    ['maria-corner-bakery-ben', 'ben', 'maria'],
    ['ruth-maria', 'maria', 'ruth'],
  ])
    await ask(notify, { userId: [to], message: { ...message, type: 4, chatRoomId } }, by)
  expect(world.pushed.map(({ data }) => data.title)).toEqual(['Corner Bakery by Grace'])
  world.chat.put('blockList/ruth/maria', true)
  await ask(notify, { userId: ['ruth'], message }, 'maria')
  expect(world.pushed).toHaveLength(1)
  await expectCodes([['ruth', notify, { userId: ['walter'], message: inGroup }, 403]])
  await expectRefusals([
    [notify, { userId: ['ruth'], message: { ...message, type: 5 } }, 'type'],
    [notify, { userId: 'ruth', message }, 'userId'],
  ])
})

test('the help conversation opens for the session that asked for it, and answers', async () => {
  const { token } = (await ask('POST /helpToken', {}, 'maria')).response
  const desk = helpDesk(world)
  const call = async (method: string, body?: object) => {
    const asked: Call = { method, path: '', query: { token }, headers: {}, body, origin }
    return String((await desk(asked, ''))?.body)
  }
  await call('POST', { text: 'My parish is <missing>' })
  const page = await call('GET')
  expect(page).toContain('My parish is &lt;missing&gt;')
  expect(page).toContain('I will look for your parish')
  await ask('POST /logout', {}, 'maria')
  expect(await call('GET')).not.toContain('My parish')
})
