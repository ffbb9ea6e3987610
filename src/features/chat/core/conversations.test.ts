import { keysOf, read } from '../../../../server/outside/chat/tree'
import { seed } from '../../../../server/seed/seed'
import { createWorld, type World } from '../../../../server/world'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { localChat } from '../../../testing/localChat'
import { signInTo } from '../../../testing/localServer'
import { ChatService } from '../ChatService'
import { askToChat } from './chatRequests'
import { addMembers, foundGroup, leaveGroup, removeMembers, renameGroup, whoRefuses } from './groups'
import { businessRoom, type Room } from './kinds'
import { clear, send } from './messages'
import { roomIds } from './roomIds'

let world: World
let mockChat: ReturnType<typeof localChat>
jest.mock('./database', () => ({
  ...jest.requireActual('./database'),
  read: (path: string) => mockChat.read(path),
  readNow: (path: string) => mockChat.read(path),
  write: (changes: object) => mockChat.write(changes as Record<string, unknown>),
  writeLater: (changes: object) => mockChat.write(changes as Record<string, unknown>),
  change: (path: string, step: () => unknown) => mockChat.change(path, step),
  newKey: () => mockChat.newKey(),
}))

const tree = () => world.chat.get() as any
const personOf = (id: string) => world.people.find(({ _id }) => _id === id)!
const signIn = (id: string) => {
  signInTo(world, id)
  const { prefix, name, suffix, profilePic } = personOf(id)
  Object.assign(AppSingleToken, { prefix, name, suffix, profilePic })
}
/** Does something as somebody else. */
const as = async (id: string, work: () => Promise<unknown>) => {
  const before = AppSingleToken._id
  signIn(id)
  await work()
  signIn(before)
}

beforeEach(() => {
  world = createWorld()
  seed(world)
  mockChat = localChat(world)
  world.chat.put('businessOwner/bakery', 'grace')
  world.chat.put('businessOwner/b1', 'maria')
  signIn('maria')
})

test('ids are the same for both sides, and compared as texts', () => {
  expect([roomIds.direct('5b', '5a'), roomIds.direct('5a', '5b'), roomIds.direct('10', '9')]).toEqual([
    '5b-5a',
    '5b-5a',
    '9-10',
  ])
  expect([
    roomIds.match('5a', '5b'),
    roomIds.business('b1', '3', '7'),
    roomIds.business('b1', '9', '7'),
  ]).toEqual(['findMatch-5b-5a', '7-b1-3', '9-b1-7'])
})

const bakery = {
  businessId: 'bakery',
  businessName: 'The Bakery',
  businessImage: 'b.jpg',
  businessCreatedById: 'grace',
  user_id: 'maria',
  user_name: 'Maria Santos',
  user_image: 'm.jpg',
}
const thomas = { other: 'thomas', name: 'Fr. Thomas Kelly', picture: '' }

test.each<[string, string, () => Room, string, object, object]>([
  [
    'a friend',
    'maria',
    () => ({ ...thomas, kind: 'direct', chatRoomId: 'thomas-maria' }),
    'inbox',
    // What he has said before still waits to be read.
    { name: 'Fr. Thomas Kelly', isRead: false, isNotify: true },
    { name: 'Maria Santos', isRead: false, isNotify: false },
  ],
  [
    'a match',
    'maria',
    () => ({ ...thomas, kind: 'match', chatRoomId: 'findMatch-thomas-maria' }),
    'findMatchInbox',
    { name: 'Fr. Thomas Kelly', isRead: true },
    { name: 'Maria Santos', isRead: false },
  ],
  [
    'a director, who writes without titles',
    'thomas',
    () => ({
      kind: 'guidance',
      chatRoomId: 'guidence-thomas-maria',
      other: 'maria',
      name: 'Maria',
      picture: '',
    }),
    'guidenceinbox',
    { name: 'Maria' },
    { name: 'Thomas Kelly' },
  ],
  [
    'a business',
    'maria',
    () => businessRoom(bakery),
    'businessinbox',
    { name: 'The Bakery' },
    { name: 'Maria Santos' },
  ],
  [
    'a customer',
    'grace',
    () => {
      // A business answers, it never begins.
      world.chat.put('businessinbox/maria/maria-bakery-grace', bakery)
      return businessRoom(bakery)
    },
    'businessinbox',
    { name: 'Maria Santos' },
    { name: 'The Bakery', avtar: 'b.jpg' },
  ],
])('a message to or from %s stands in both lists', async (_what, by, roomOf, inbox, own, others) => {
  signIn(by)
  const room = roomOf()
  await send(room, 'Hello', 'zz')
  const entry = (id: string) => tree()[inbox][id]?.[room.chatRoomId]
  expect(entry(by)).toMatchObject({ ...own, lastMessage: 'Hello', chatRoomId: room.chatRoomId })
  expect(entry(room.other)).toMatchObject({ ...others, lastMessage: 'Hello', chatRoomId: room.chatRoomId })
  // The same once more, after a lost answer.
  const { zz } = tree().chatrooms[room.chatRoomId]
  await send(room, 'Hello again', 'zz')
  expect(tree().chatrooms[room.chatRoomId].zz).toBe(zz)

  await clear(room)
  expect(!!entry(by)).toBe(room.kind === 'match')
  expect(entry(room.other)).toBeTruthy()
})

const people = (...ids: string[]) => ids.map(personOf)
const membersIn = (id: string) =>
  Object.values<any>(tree().groupChatMember[id].memberList).map(member => member.id)
const entries = (id: string) =>
  Object.fromEntries(
    Object.entries<any>(tree().inbox).flatMap(([user, rooms]) => (rooms[id] ? [[user, rooms[id].name]] : [])),
  )

test('a group keeps its people and its name, whatever happens at once', async () => {
  const { chatRoomId } = await foundGroup('Pots', people('luis', 'walter'))
  const room: Room = { kind: 'group', chatRoomId, other: '', name: 'Pots', picture: '' }
  expect(membersIn(chatRoomId)).toEqual(['luis', 'walter', 'maria'])
  // Nobody is kept in by what else stands in the list.
  world.chat.put(`groupChatMember/${chatRoomId}/memberList/1/since`, 1)

  mockChat.meanwhile = () => as('luis', () => leaveGroup(chatRoomId))
  await addMembers(chatRoomId, people('grace', 'walter'))
  expect(membersIn(chatRoomId)).toEqual(['walter', 'maria', 'grace'])

  // Whatever Grace makes of the own list silences nobody.
  world.chat.put(`inbox/grace/${chatRoomId}`, { name: 'x'.repeat(20_000), user_id: 'x' })
  await as('walter', () => send(room, 'Onions.', 'zy'))
  await renameGroup(chatRoomId, 'Pots and pans')
  // Walter's screen still has the old name.
  await as('walter', () => send(room, 'Leeks?', 'zz'))
  expect(tree().inbox.maria[chatRoomId]).toMatchObject({ lastMessage: 'Leeks?', isRead: false })
  expect(entries(chatRoomId)).toEqual({
    maria: 'Pots and pans',
    walter: 'Pots and pans',
    grace: 'Pots and pans',
  })
  await as('walter', () =>
    expect(addMembers(chatRoomId, people('luis'))).rejects.toThrow('permission_denied'),
  )

  await removeMembers(chatRoomId, ['walter', 'maria'])
  expect(Object.keys(entries(chatRoomId)).sort()).toEqual(['grace', 'maria'])
  const lines = Object.values<any>(tree().chatrooms[chatRoomId]).map(({ text }) => text)
  expect(lines).toEqual([
    'A new Group has been created',
    'Maria Santos added Grace Lindqvist to the group',
    'Onions.',
    'Group name has been changed',
    'Leeks?',
    'Maria Santos removed Walter Hughes from the group Pots and pans.',
  ])
})

test('nobody is taken into a group by somebody whom they have blocked', async () => {
  world.chat.put('blockList/luis/maria', true)
  const asked = people('luis', 'grace')
  expect(await whoRefuses(asked)).toEqual(people('luis'))
  await expect(foundGroup('Pots', asked)).rejects.toThrow('permission_denied')
})

test('a stranger asks once, and again after each refusal', async () => {
  const id = 'maria-ben'
  world.chat.put(`chatRequest/${id}`, null)
  const statuses = () => Object.values<any>(tree().chatRequest[id] ?? {}).map(({ status }) => status)
  const decline = () => {
    for (const key of Object.keys(tree().chatRequest[id]))
      world.chat.put(`chatRequest/${id}/${key}/status`, 'declined')
  }
  await askToChat(id, '')
  expect(statuses()).toEqual([])
  await askToChat(id, 'pending')
  await askToChat(id, 'pending')
  expect(statuses()).toEqual(['pending'])
  decline()
  await askToChat(id, '')
  expect(statuses()).toEqual(['declined', 'pending'])
  decline()
  await askToChat(id, '')
  expect(statuses()).toEqual(['pending'])
})

const said = [{ text: 'Hello' }]
const toThomas = { _id: 'thomas', name: 'Thomas' }
const { sendMessage, sendMatchMessage, sendGuidenceMessage, sendBusinessMessage } = ChatService

test.each<[string, () => Promise<unknown>, path: string, value: unknown]>([
  [
    'sendMessage',
    () => sendMessage('maria', toThomas, said),
    'inbox/thomas/thomas-maria/lastMessage',
    'Hello',
  ],
  [
    'sendMatchMessage',
    () => sendMatchMessage('maria', toThomas, said),
    'findMatchInbox/thomas/findMatch-thomas-maria/lastMessage',
    'Hello',
  ],
  [
    'sendGuidenceMessage',
    () => sendGuidenceMessage('guidence-thomas-maria', toThomas, said),
    'guidenceinbox/thomas/guidence-thomas-maria/lastMessage',
    'Hello',
  ],
  [
    'sendBusinessMessage',
    () => sendBusinessMessage(said, bakery),
    'businessinbox/grace/maria-bakery-grace/lastMessage',
    'Hello',
  ],
  [
    'markReadMessages',
    () => ChatService.markReadMessages('thomas-maria', 'inbox'),
    'inbox/maria/thomas-maria/isRead',
    true,
  ],
  // Nobody gets an entry by reading.
  [
    'markReadMessages',
    () => ChatService.markReadMessages('maria-ben', 'inbox'),
    'inbox/maria/maria-ben',
    null,
  ],
  ['blockUserWith', () => ChatService.blockUserWith('ben'), 'blockList/maria/ben', true],
  ['blockUserWithMatch', () => ChatService.blockUserWithMatch('ben'), 'blockList/maria/match/ben', true],
  [
    'blockBusinessUserWith',
    () => ChatService.blockBusinessUserWith('b1', 'ben'),
    'blockList/maria/b1/ben',
    true,
  ],
  [
    'deleteChatFor',
    () => ChatService.deleteChatFor('thomas-maria', 'chatConnect'),
    'inbox/maria/thomas-maria',
    null,
  ],
  [
    'generateBusinessSystemMessage',
    () => {
      const business = { _id: 'b1', name: 'Pots', image: '' }
      return ChatService.generateBusinessSystemMessage('Welcome', business, 'chatBusiness', ['maria', 'ben'])
    },
    'businessinbox/ben/business-b1/lastMessage',
    'Welcome',
  ],
])('%s changes what it should', async (_name, run, path, value) => {
  await run()
  expect(read(world.chat.get(), keysOf(path))).toEqual(value)
})
