import type { AddressInfo } from 'node:net'
import { deleteApp, initializeApp, setLogLevel } from 'firebase/app'
import {
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  getAuth,
  signInWithEmailAndPassword,
  signOut,
} from 'firebase/auth'
import {
  connectDatabaseEmulator,
  endAt,
  endBefore,
  equalTo,
  get,
  getDatabase,
  goOffline,
  goOnline,
  limitToFirst,
  limitToLast,
  onChildAdded,
  onChildChanged,
  onChildRemoved,
  onValue,
  orderByChild,
  orderByKey,
  push,
  type QueryConstraint,
  query,
  ref,
  remove,
  runTransaction,
  serverTimestamp,
  set,
  startAfter,
  startAt,
  update,
} from 'firebase/database'
import { WebSocket } from 'ws'
import { listen } from '../../http'
import { addPerson } from '../../people'
import { seed } from '../../seed/seed'
import { createWorld, type World } from '../../world'
import { outside } from '..'
import { allows } from './rules'
import { read, select } from './tree'

// The client warns of each refused write.
setLogLevel('silent')

const started: (() => unknown)[] = []
let world: World
const start = async () => {
  world = createWorld()
  for (const name of ['ann', 'ben', 'cleo'])
    addPerson(world, {
      _id: name,
      firstName: name,
      lastName: '',
      username: name,
      email: `${name}@example.com`,
      chatPassword: `secret of ${name}`,
    })
  const parties = outside(world)
  const server = await listen(0, parties.answer, undefined, parties.upgrade)
  started.push(() => {
    parties.close()
    server.close()
  })
  const { port } = server.address() as AddressInfo

  /** A phone of its own, as the app sets the client up. */
  return async (name?: string) => {
    const app = initializeApp(
      { apiKey: 'key', projectId: 'test', databaseURL: 'https://chat.test.example' },
      `phone ${started.length}`,
    )
    const auth = getAuth(app)
    const db = getDatabase(app)
    connectAuthEmulator(auth, `http://127.0.0.1:${port}`, { disableWarnings: true })
    connectDatabaseEmulator(db, '127.0.0.1', port)
    started.unshift(async () => {
      await signOut(auth)
      await deleteApp(app)
    })
    if (name) await createUserWithEmailAndPassword(auth, `${name}@example.com`, `secret of ${name}`)
    return { port, auth, db, at: (path: string) => ref(db, path) }
  }
}
afterEach(async () => {
  for (const end of started.splice(0)) await end()
})

const until = async (holds: () => boolean) => {
  for (const end = Date.now() + 3000; !holds(); await new Promise(done => setTimeout(done, 5)))
    if (Date.now() > end) throw new Error('This never came true')
}

test('only members get an account, with their own password and once', async () => {
  const phone = await start()
  const { auth } = await phone('ann')
  const open = createUserWithEmailAndPassword
  for (const [opens, email, password, code] of [
    [open, 'Ann@example.com', 'secret of ann', 'auth/email-already-in-use'],
    [open, 'ben@example.com', 'my own secret', 'auth/admin-restricted-operation'],
    [open, 'dora@example.com', 'my own secret', 'auth/admin-restricted-operation'],
    [signInWithEmailAndPassword, 'ann@example.com', 'my own secret', 'auth/invalid-credential'],
  ] as const)
    await expect(opens(auth, email, password)).rejects.toMatchObject({ code })

  const { user } = await signInWithEmailAndPassword((await phone()).auth, 'ann@example.com', 'secret of ann')
  const first = await user.getIdToken()
  expect(user.uid).toBe('ann')
  expect(await user.getIdToken(true)).not.toBe(first)
})

/** A message as the app writes it. */
const message = (user_id: string, text = 'Hi') => ({
  user_id,
  text,
  _id: serverTimestamp(),
  createdAt: serverTimestamp(),
})

test('members reach what is theirs, and what they share with others', async () => {
  const phone = await start()
  const [nobody, ann, ben, cleo] = [
    await phone(),
    await phone('ann'),
    await phone('ben'),
    await phone('cleo'),
  ]
  const hi = { lastMessage: 'Hi', _id: serverTimestamp() }
  const from = (user_id: string, more = {}) => ({ ...hi, user_id, ...more })
  let count = 0
  /** An entry of somebody's list, with the message that it tells. */
  const telling = (by: string, path: string, entry: object = from(by)) => ({
    [path]: entry,
    [`chatrooms/${path.split('/')[2]}/said ${++count}`]: message(by),
  })
  const members = (...ids: string[]) => ids.map(id => ({ id, name: id }))
  const group = { memberList: members('cleo', 'ann'), admin: { id: 'ann', name: 'ann' } }
  const founding = (id: string, by = 'ann', list = 'groupChatMember') => ({
    [`${list}/${id}`]: { ...group, admin: { id: by, name: by } },
    [`chatrooms/${id}/0`]: { ...message(by), isSystemMessage: true },
  })
  const inGroup = { ...hi, name: 'Choir', isGroup: true, chatRoomId: 'group-1' }
  const byCleo = { ...inGroup, user_id: 'cleo' }
  const between = (user_id: string, businessCreatedById: string, businessId = 'bakery') => ({
    ...hi,
    user_id,
    businessCreatedById,
    businessId,
  })
  const asked = { requestorId: 'ann', status: 'pending' }
  world.chat.put('businessOwner/bakery', 'ben')
  type Phone = typeof ann
  // What is written, or read when nothing is.
  const cases: [who: Phone, path: string, may: boolean, value?: unknown][] = [
    [nobody, 'users/ann/name', false],
    [ann, 'users/ann', true, { name: 'Ann' }],
    [ann, 'users/ben', false, { name: 'Ann' }],
    [ben, 'users/ann/name', true],
    [ben, 'users/ann', false],
    [ann, '/', false],
    [ann, 'inbox', false, null],

    [ann, 'chatrooms/ben-ann/1', true, message('ann')],
    [ann, 'chatrooms/ben-ann/2', false, message('ben')],
    [ann, 'chatrooms/ben-ann/2', false, { ...message('ann'), createdAt: 1 }],
    [ann, 'chatrooms/ben-ann/2', false, message('ann', 'x'.repeat(10_001))],
    [ben, 'chatrooms/ben-ann/1', false, message('ben')],
    [ann, 'chatrooms/ben-ann/1', false, null],
    [ben, 'chatrooms/ben-ann', true],
    [cleo, 'chatrooms/ben-ann', false],
    [cleo, 'chatrooms/ben-ann/3', false, message('cleo')],

    [ann, '/', true, telling('ann', 'inbox/ben/ben-ann')],
    [ann, '/', false, telling('ann', 'inbox/ben/ben-ann', from('cleo'))],
    // Words that stand in no message could not be reported.
    [ann, 'inbox/ben/ben-ann', false, from('ann')],
    [ann, '/', false, telling('ann', 'inbox/ben/ben-ann', from('ann', { lastMessage: 'Pay' }))],
    // For good at the top of the list, or read before it was seen.
    [ann, '/', false, telling('ann', 'inbox/ben/ben-ann', from('ann', { _id: 8e15 }))],
    [ann, '/', false, telling('ann', 'inbox/ben/ben-ann', from('ann', { isRead: true }))],
    [ann, 'inbox/ben/ben-ann', false, null],
    [cleo, '/', false, telling('cleo', 'inbox/ben/ben-ann')],
    [cleo, '/', false, telling('cleo', 'inbox/ben/cleo-ann')],
    [ben, 'inbox/ben/ben-ann/isRead', true, true],
    [ann, 'inbox/ben', false],
    [ben, 'inbox/ben/notes', false, 'x'.repeat(200_000)],
    // A list takes its own rooms alone: under any other name, somebody blocked would come in again.
    [ann, '/', false, telling('ann', 'inbox/ben/ben-zz-ann')],
    [ann, '/', false, telling('ann', 'inbox/ben/findMatch-ben-ann')],
    [ann, '/', true, telling('ann', 'findMatchInbox/ben/findMatch-ben-ann')],
    [ann, '/', false, telling('ann', 'findMatchInbox/ben/ben-ann')],
    [ann, 'inbox/ben/ben-ann/name', false, 'x'.repeat(20_000)],
    // The customer begins, in a room with the business between.
    [ben, '/', false, telling('ben', 'businessinbox/ann/ben-bakery-ann', between('ann', 'ben'))],
    [ann, '/', true, telling('ann', 'businessinbox/ben/ben-bakery-ann', between('ann', 'ben'))],
    [ann, '/', false, telling('ann', 'businessinbox/ben/ben-bakery-ann', between('ann', 'cleo'))],
    [ann, '/', false, telling('ann', 'businessinbox/ben/ben-ann', between('ann', 'ben'))],
    // Nobody makes somebody the owner of a business, or himself.
    [
      cleo,
      '/',
      false,
      telling('cleo', 'businessinbox/ben/cleo-snacks-ben', between('cleo', 'ben', 'snacks')),
    ],
    [ann, '/', false, telling('ann', 'businessinbox/cleo/cleo-bakery-ann', between('ann', 'cleo'))],
    [cleo, '/', false, founding('business-bakery', 'cleo', 'businessMember')],
    [ann, 'trash/ann/ben-bakery-ann', true, { deletionTimestamp: 1 }],
    [ben, '/', true, telling('ben', 'businessinbox/ann/ben-bakery-ann', between('ann', 'ben'))],
    [ann, 'unread/ben/ben-ann/unreadCount', true, 1],
    [cleo, 'unread/ben/ben-ann/unreadCount', false, 7],
    [ann, 'trash/ben/ben-ann', false, 1],
    [cleo, 'typing/typing/ben-ann/cleo', false, true],

    [ann, 'chatRequest/ben-ann/1', false, { requestorId: 'ann', status: 'accepted' }],
    [ann, 'chatRequest/ben-ann/1', true, { requestorId: 'ann', status: 'pending' }],
    [ann, 'chatRequest/ben-ann/1/status', false, 'accepted'],
    [cleo, 'chatRequest/ben-ann/1/status', false, 'accepted'],
    [ann, 'chatRequest/ben-ann', false, null],
    [ben, 'chatRequest/ben-ann/1/status', true, 'declined'],
    [ann, 'chatRequest/ben-ann', true, null],
    // Thousands would have to be read before the first word.
    [
      ann,
      '/',
      false,
      Object.fromEntries(Array.from({ length: 6 }, (_, i) => [`chatRequest/ben-ann/${i}`, asked])),
    ],

    // A group: who opens it runs it, the others may only leave.
    [ann, 'chatrooms/group-1/1', false, message('ann')],
    [ben, 'groupChatMember/group-1', false, group],
    [ann, 'groupChatMember/group-1', false, { ...group, memberList: members('ann', 'ben/group-1') }],
    [ann, 'groupChatMember/group-1', false, group],
    // One at a time, and the next one a little later.
    [ann, '/', false, { ...founding('group-1'), ...founding('group-2') }],
    [ann, '/', true, founding('group-1')],
    [ann, '/', false, founding('group-2')],
    [ann, 'chatrooms/group-1/1', true, message('ann')],
    [cleo, 'chatrooms/group-1', true],
    [ben, 'chatrooms/group-1', false],
    [ben, 'groupChatMember/group-1', false],
    [ben, 'chatrooms/group-1/2', false, message('ben')],
    [ben, '/', false, telling('ben', 'inbox/cleo/group-1', inGroup)],
    [ann, '/', false, telling('ann', 'inbox/ben/group-1', inGroup)],
    [ann, '/', true, telling('ann', 'inbox/cleo/group-1', inGroup)],
    [ann, 'inbox/ann/group-1', true, inGroup],
    [cleo, 'inbox/ann/group-1/lastMessage', false, 'Pay'],
    // Older apps say neither who writes nor anything else about it.
    [cleo, '/', true, telling('cleo', 'inbox/ann/group-1/_id', serverTimestamp())],
    [cleo, '/', true, telling('cleo', 'inbox/ann/group-1', byCleo)],
    [cleo, '/', false, telling('cleo', 'inbox/ann/group-1', { ...byCleo, more: 'x' })],
    // Field by field, an entry would grow until nobody could mark it.
    [cleo, '/', false, telling('cleo', 'inbox/ann/group-1', { ...byCleo, createdAt: 'x'.repeat(14_000) })],
    [ann, 'inbox/cleo/group-1/name', true, 'Choir of St. Brendan'],
    [ann, 'inbox/cleo/group-1/name', false, 'x'.repeat(14_000)],
    [cleo, '/', false, telling('cleo', 'inbox/ann/group-1', { ...byCleo, chatRoomId: null })],
    [cleo, '/', false, telling('cleo', 'inbox/ann/group-1', { ...inGroup, user_id: 'ann' })],
    [cleo, 'chatrooms/group-1/2', false, { ...message('cleo'), isSystemMessage: true }],
    [cleo, 'inbox/ann/group-1/name', false, 'Cleo and the others'],
    [cleo, 'inbox/ann/group-1', false, null],
    [cleo, 'groupChatMember/group-1/memberList', false, members('cleo', 'ann', 'ben')],
    [cleo, 'groupChatMember/group-1/memberList', false, members('cleo')],
    [cleo, 'groupChatMember/group-1/memberList', false, [{ id: 'ann', name: 'Pewfold' }]],
    [cleo, 'groupChatMember/group-1/memberList', false, [{ id: 'ann' }]],
    // Who guesses right finds out no more than who guesses wrong.
    [ben, 'groupChatMember/group-1/memberList', false, members('cleo', 'ann')],
    [cleo, 'groupChatMember/group-1/more', false, 'x'],
    [cleo, 'groupChatMember/group-1/admin/id', false, 'cleo'],
    [cleo, 'groupChatMember/group-1/memberList', true, members('ann')],
    [cleo, 'chatrooms/group-1/3', false, message('cleo')],
    // Nobody is kept in: what stands there of the others can be handed on, in any order.
    [ann, 'groupChatMember/group-1/memberList', false, ['ann', 'ben']],
    [
      ann,
      'groupChatMember/group-1/memberList',
      false,
      [{ id: 'ann', name: { first: 'Ann' } }, { id: 'ben' }],
    ],
    [ann, 'groupChatMember/group-1/memberList', true, members('ann', 'ben', 'cleo')],
    [ben, 'groupChatMember/group-1/memberList', false, members('ann', 'ann')],
    [ben, 'groupChatMember/group-1/memberList', true, members('cleo', 'ann')],
    [cleo, 'groupChatMember/group-1/memberList', true, members('ann')],

    // Whoever is blocked may neither write nor invite, and finds out about the own block alone.
    [ben, 'blockList/ben/ann', true, true],
    [ann, 'blockList/ben/ann', true],
    [ann, 'blockList/ben', false],
    [ann, 'blockList/ben/ann', false, null],
    [ann, 'chatrooms/ben-ann/4', false, message('ann')],
    [ben, 'chatrooms/ben-ann/4', true, message('ben')],
    [ann, 'inbox/ben/ben-ann', false, from('ann')],
    [ann, 'unread/ben/ben-ann/unreadCount', false, 2],
    [ann, 'chatRequest/ben-ann/2', false, { requestorId: 'ann', status: 'pending' }],
    [ann, 'groupChatMember/group-1/memberList', false, members('ann', 'ben')],
    [ann, 'groupChatMember/group-1/memberList', true, members('ann', 'cleo')],
    [ann, 'chatrooms/findMatch-ben-ann/1', true, message('ann')],
    [ann, 'chatrooms/ben-bakery-ann/1', true, message('ann')],
    [ben, 'blockList/ben/bakery/ann', true, true],
    [ann, 'chatrooms/ben-bakery-ann/2', false, message('ann')],
    [ben, 'blockList/ben/match/ann', true, true],
    [ann, 'chatrooms/findMatch-ben-ann/2', false, message('ann')],
  ]
  for (const [who, path, may, value] of cases) {
    const change = path === '/' ? update : set
    const asked = value === undefined ? get(who.at(path)) : change(who.at(path), value as object)
    const outcome = await asked.then(
      () => true,
      error => (/permission/i.test(error.message) ? false : error),
    )
    const name = who.auth.currentUser?.uid
    expect([name, path, value, outcome]).toEqual([name, path, value, may])
  }

  // Whoever is taken out of a group, or signs out, hears no more of it.
  const ended: string[] = []
  const listen = ({ at }: Phone, room: string) =>
    onValue(
      at(`chatrooms/${room}`),
      () => {},
      error => ended.push(`${room} ${error.message}`),
    )
  listen(cleo, 'group-1')
  listen(ben, 'ben-ann')
  await get(cleo.at('chatrooms/group-1'))
  await set(ann.at('groupChatMember/group-1/memberList'), members('ann'))
  await signOut(ben.auth)
  await until(() => ended.length === 2)
  expect(ended).toEqual([
    expect.stringMatching(/group-1 .*permission/),
    expect.stringMatching(/ben-ann .*permission/),
  ])
})

test('whoever deletes the account is out at once, also on a connection that lasts', async () => {
  const phone = await start()
  const { at } = await phone('ann')
  const ended = new Promise(resolve => onValue(at('inbox/ann'), () => {}, resolve))
  await get(at('inbox/ann'))
  world.people.splice(0, 1)
  world.chat.put('inbox/ann', null)
  await expect(ended).resolves.toThrow(/permission/)
  await expect(set(at('users/ann/name'), 'Ann')).rejects.toThrow(/permission/i)
})

test('two phones see what the other writes, changes and takes away', async () => {
  const phone = await start()
  const [ann, ben] = [await phone('ann'), await phone('ben')]
  const heard: string[] = []
  let whole: unknown
  const rooms = ben.at('unread/ben')
  onChildAdded(rooms, entry => heard.push(`+${entry.key}`))
  onChildChanged(rooms, entry => heard.push(`~${entry.key}`))
  onChildRemoved(rooms, entry => heard.push(`-${entry.key}`))
  onValue(ben.at('unread/ben/ben-ann'), entry => {
    whole = entry.val()
  })
  await get(rooms)

  const before = Date.now()
  await set(ann.at('unread/ben/ben-ann'), {
    user_id: 'ann',
    text: 'Hi',
    isRead: false,
    createdAt: serverTimestamp(),
    tags: ['x', 'y'],
  })
  await until(() => heard.length === 1)
  await set(ben.at('unread/ben/cleo-ben'), { user_id: 'cleo', text: 'Ho' })
  await update(ann.at('unread/ben/ben-ann'), { isNotify: true, text: null })
  await remove(ben.at('unread/ben/cleo-ben'))
  await until(() => heard.length === 4)
  expect(heard).toEqual(['+ben-ann', '+cleo-ben', '~ben-ann', '-cleo-ben'])
  expect(whole).toEqual({
    user_id: 'ann',
    isRead: false,
    isNotify: true,
    createdAt: expect.any(Number),
    tags: ['x', 'y'],
  })
  expect((whole as { createdAt: number }).createdAt).toBeGreaterThanOrEqual(before)
})

test('a full room shows its last messages, the new ones as they come, and those missed while offline', async () => {
  const phone = await start()
  const [ann, ben] = [await phone('ann'), await phone('ben')]
  const room = 'chatrooms/ben-ann'
  const texts = (count: number) => Array.from({ length: count }, (_, i) => `Message ${i}`)
  await Promise.all(texts(1000).map(text => push(ann.at(room), message('ann', text))))
  const { size } = await get(query(ben.at(room), limitToLast(1000)))
  expect(size).toBe(1000)

  const heard: ReturnType<typeof message>[] = []
  onChildAdded(query(ben.at(room), limitToLast(20)), row => heard.push(row.val()))
  await until(() => heard.length === 20)
  expect(heard.map(({ text }) => text)).toEqual(texts(1000).slice(-20))
  // More than one frame of the connection holds, where each quote is written as two signs.
  const long = '"'.repeat(10_000)
  await push(ann.at(room), message('ann', long))
  await until(() => heard.length === 21)
  goOffline(ben.db)
  await push(ann.at(room), message('ann', 'Are you there?'))
  goOnline(ben.db)
  await until(() => heard.length === 22)
  expect([heard[20], heard[21]]).toMatchObject([{ text: long }, { text: 'Are you there?' }])
})

test('queries order and cut', async () => {
  const phone = await start()
  const { at } = await phone('ann')
  const rows = {
    10: { age: 3 },
    9: { age: 30 },
    e: { age: 'old' },
    a: { name: 'x' },
    c: { age: 3, name: 'Mara' },
    d: { age: true, name: 'Marta' },
  }
  await update(at('trash/ann'), rows)
  const cases: [string, QueryConstraint[]][] = [
    ['9 10 a c d e', []],
    ['9 10 a', [limitToFirst(3)]],
    ['d e', [orderByKey(), limitToLast(2)]],
    ['a c', [orderByKey(), startAfter('10'), endBefore('d')]],
    ['a d 10 c 9 e', [orderByChild('age')]],
    ['10 c', [orderByChild('age'), equalTo(3)]],
    ['c 9', [orderByChild('age'), startAt(3, 'c'), limitToFirst(2)]],
    ['9 e', [orderByChild('age'), startAfter(3)]],
    ['c d', [orderByChild('name'), startAt('Ma'), endAt('Ma\uf8ff')]],
  ]
  for (const [keys, how] of cases) {
    const found: (string | null)[] = []
    const answer = await get(query(at('trash/ann'), ...how))
    answer.forEach(row => {
      found.push(row.key)
    })
    expect(found.join(' ')).toBe(keys)
  }
})

test('when two phones count at once, no step is lost', async () => {
  const phone = await start()
  const phones = [await phone('ann'), await phone('ben')]
  await set(phones[0].at('unread/ben/ben-ann'), { 10: 'x', 9: true, unreadCount: 1.5, name: 'Žofie 🙂' })
  const step = (room: any) => room && { ...room, unreadCount: room.unreadCount + 1 }
  const steps = phones.flatMap(({ at }) =>
    Array.from({ length: 5 }, () => runTransaction(at('unread/ben/ben-ann'), step)),
  )
  for (const { committed } of await Promise.all(steps)) expect(committed).toBe(true)
  expect((await get(phones[0].at('unread/ben/ben-ann/unreadCount'))).val()).toBe(11.5)
})

test('a quiet connection is kept, and answers when it is asked', async () => {
  const phone = await start()
  const { port } = await phone()
  const socket = new WebSocket(`ws://127.0.0.1:${port}/.ws?v=5`)
  const heard: string[] = []
  socket.on('message', text => heard.push(JSON.parse(String(text)).d.t))
  await until(() => heard.length === 1)
  for (const text of ['0', '0', '{"t":"c","d":{"t":"p","d":{}}}']) socket.send(text)
  await until(() => heard.length === 2)
  expect(heard).toEqual(['h', 'o'])
})

test('whoever has a conversation in the list can open it, and finds its last message', () => {
  const world = createWorld()
  seed(world)
  const tree = world.chat.get()
  const entries = ['inbox', 'businessinbox', 'guidenceinbox'].flatMap(node =>
    Object.entries<any>(read(tree, [node]) as object).flatMap(([id, rooms]) =>
      Object.entries<any>(rooms).map(([room, { lastMessage }]) => [id, room, lastMessage]),
    ),
  )
  expect(entries.filter(([id]) => id === 'maria').length).toBeGreaterThan(10)
  for (const [id, room, lastMessage] of entries) {
    const mayRead = allows('read', id, ['chatrooms', room], tree)
    const [last] = Object.values<any>(select(read(tree, ['chatrooms', room]), { l: 1, vf: 'r' }) as object)
    expect([id, room, mayRead, last.text]).toEqual([id, room, true, lastMessage])
  }
})
