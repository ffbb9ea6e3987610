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
  endBefore,
  equalTo,
  get,
  getDatabase,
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
import { createWorld } from '../../world'
import { outside } from '..'

// The client warns of each refused write.
setLogLevel('silent')

const started: (() => unknown)[] = []
const start = async () => {
  const world = createWorld()
  for (const name of ['ann', 'ben'])
    addPerson(world, {
      _id: name,
      firstName: name,
      lastName: '',
      username: name,
      email: `${name}@example.com`,
    })
  const parties = outside(world)
  const server = await listen(0, parties.answer, undefined, parties.upgrade)
  started.push(() => {
    parties.close()
    server.close()
  })
  const { port } = server.address() as AddressInfo

  /** A phone of its own, as the app sets the client up. */
  return async (email?: string) => {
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
    if (email) await createUserWithEmailAndPassword(auth, email, 'a long secret')
    return { port, auth, at: (path: string) => ref(db, path) }
  }
}
afterEach(async () => {
  for (const end of started.splice(0)) await end()
})

const until = async (holds: () => boolean) => {
  for (const end = Date.now() + 3000; !holds(); await new Promise(done => setTimeout(done, 5)))
    if (Date.now() > end) throw new Error('This never came true')
}

test('an account opens with its own password only, and once', async () => {
  const phone = await start()
  const { auth } = await phone('ann@example.com')
  const again = createUserWithEmailAndPassword(auth, 'Ann@example.com', 'another one')
  await expect(again).rejects.toMatchObject({ code: 'auth/email-already-in-use' })
  const wrong = signInWithEmailAndPassword(auth, 'ann@example.com', 'not the secret')
  await expect(wrong).rejects.toMatchObject({ code: 'auth/invalid-credential' })

  const { user } = await signInWithEmailAndPassword((await phone()).auth, 'ann@example.com', 'a long secret')
  const first = await user.getIdToken()
  expect(user.uid).toBe(auth.currentUser?.uid)
  expect(await user.getIdToken(true)).not.toBe(first)
})

test('only members read and write, and each only their own member record', async () => {
  const phone = await start()
  const stranger = await phone()
  await expect(get(stranger.at('chatrooms'))).rejects.toThrow(/permission/i)
  await expect(set(stranger.at('chatrooms/x'), 1)).rejects.toThrow(/permission/i)

  const ann = await phone('ann@example.com')
  await set(ann.at('users/ann'), { name: 'Ann' })
  await expect(set(ann.at('users/ben'), { name: 'Ann' })).rejects.toThrow(/permission/i)
  await expect(update(ann.at('/'), { 'inbox/ben/x': 1, 'users/ben/name': 'Ann' })).rejects.toThrow(
    /permission/i,
  )
  await expect(remove(ann.at('users'))).rejects.toThrow(/permission/i)
  expect((await get(ann.at('/'))).val()).toEqual({ users: { ann: { name: 'Ann' } } })

  let ended = ''
  onValue(
    ann.at('users'),
    () => {},
    error => {
      ended = error.message
    },
  )
  await get(ann.at('users'))
  await signOut(ann.auth)
  await until(() => /permission/i.test(ended))
})

test('two phones see what the other writes, changes and takes away', async () => {
  const phone = await start()
  const [ann, ben] = [await phone('ann@example.com'), await phone('ben@example.com')]
  const heard: string[] = []
  let whole: unknown
  const rooms = ben.at('inbox/ben')
  onChildAdded(rooms, entry => heard.push(`+${entry.key}`))
  onChildChanged(rooms, entry => heard.push(`~${entry.key}`))
  onChildRemoved(rooms, entry => heard.push(`-${entry.key}`))
  onValue(ben.at('inbox/ben/a'), entry => {
    whole = entry.val()
  })
  await get(rooms)

  const before = Date.now()
  await set(ann.at('inbox/ben/a'), {
    text: 'Hi',
    isRead: false,
    createdAt: serverTimestamp(),
    tags: ['x', 'y'],
  })
  await set(ann.at('inbox/ben/b'), { text: 'Ho' })
  await update(ann.at('inbox/ben/a'), { isRead: true, text: null })
  await remove(ann.at('inbox/ben/b'))
  await until(() => heard.length === 4)
  expect(heard).toEqual(['+a', '+b', '~a', '-b'])
  expect(whole).toEqual({ isRead: true, createdAt: expect.any(Number), tags: ['x', 'y'] })
  expect((whole as { createdAt: number }).createdAt).toBeGreaterThanOrEqual(before)
})

test('a room shows its last messages, and the new ones as they come', async () => {
  const phone = await start()
  const [ann, ben] = [await phone('ann@example.com'), await phone('ben@example.com')]
  const say = (text: string) => push(ann.at('chatrooms/r'), { text, _id: serverTimestamp() })
  for (const text of ['one', 'two', 'three']) await say(text)
  const heard: string[] = []
  onChildAdded(query(ben.at('chatrooms/r'), limitToLast(2)), message => heard.push(message.val().text))
  await until(() => heard.length === 2)
  await say('four')
  await say('x'.repeat(40_000))
  await until(() => heard.length === 4)
  expect(heard.map(text => text.length)).toEqual([3, 5, 4, 40_000])
  expect(heard.slice(0, 3)).toEqual(['two', 'three', 'four'])
})

test('queries order and cut', async () => {
  const phone = await start()
  const { at } = await phone('ann@example.com')
  const rows = {
    10: { age: 3 },
    9: { age: 30 },
    e: { age: 'old' },
    a: { name: 'x' },
    c: { age: 3 },
    d: { age: true },
  }
  await set(at('rows'), rows)
  const cases: [string, QueryConstraint[]][] = [
    ['9 10 a c d e', []],
    ['9 10 a', [limitToFirst(3)]],
    ['d e', [orderByKey(), limitToLast(2)]],
    ['a c', [orderByKey(), startAfter('10'), endBefore('d')]],
    ['a d 10 c 9 e', [orderByChild('age')]],
    ['10 c', [orderByChild('age'), equalTo(3)]],
    ['c 9', [orderByChild('age'), startAt(3, 'c'), limitToFirst(2)]],
    ['9 e', [orderByChild('age'), startAfter(3)]],
  ]
  for (const [keys, how] of cases) {
    const found: (string | null)[] = []
    const answer = await get(query(at('rows'), ...how))
    answer.forEach(row => {
      found.push(row.key)
    })
    expect(found.join(' ')).toBe(keys)
  }
})

test('when two phones count at once, no step is lost', async () => {
  const phone = await start()
  const phones = [await phone('ann@example.com'), await phone('ben@example.com')]
  await set(phones[0].at('unread/ben/r'), { 10: 'x', 9: true, unreadCount: 1.5, name: 'Žofie 🙂' })
  const step = (room: any) => room && { ...room, unreadCount: room.unreadCount + 1 }
  const steps = phones.flatMap(({ at }) =>
    Array.from({ length: 5 }, () => runTransaction(at('unread/ben/r'), step)),
  )
  for (const { committed } of await Promise.all(steps)) expect(committed).toBe(true)
  expect((await get(phones[0].at('unread/ben/r/unreadCount'))).val()).toBe(11.5)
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
