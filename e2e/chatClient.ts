import { randomUUID } from 'node:crypto'
import { deleteApp, initializeApp } from 'firebase/app'
import {
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  getAuth,
  signInWithEmailAndPassword,
} from 'firebase/auth'
import { connectDatabaseEmulator, getDatabase, ref, serverTimestamp, update } from 'firebase/database'
import { roomIds } from '../src/features/chat/core/roomIds'
import type { Server } from './journey'

/** Writes to the chat database as a member who has no need of the app. Fails when the database refuses. */
const writeAs = async ({ port, address, world }: Server, id: string, changes: Record<string, unknown>) => {
  const app = initializeApp({ apiKey: 'key', projectId: 'test', databaseURL: 'https://chat.test.example' })
  const auth = getAuth(app)
  connectAuthEmulator(auth, address, { disableWarnings: true })
  const { email, chatPassword } = world.people.find(({ _id }) => _id === id)!
  await createUserWithEmailAndPassword(auth, email, chatPassword).catch(() =>
    signInWithEmailAndPassword(auth, email, chatPassword),
  )
  const database = getDatabase(app)
  connectDatabaseEmulator(database, 'localhost', port)
  await update(ref(database), changes).finally(() => deleteApp(app))
}

export const sayAs = (user_id: string, text: string) => ({
  _id: serverTimestamp(),
  createdAt: serverTimestamp(),
  text,
  user_id,
  isSystemMessage: false,
})

/** A message from one to another, with what it leaves in the receiver's list. Its writer may call himself anything. */
export const tellAs = (
  server: Server,
  from: string,
  to: string,
  name: string,
  text: string,
  { entry = {}, message = {} } = {},
) => {
  const chatRoomId = roomIds.direct(from, to)
  return writeAs(server, from, {
    [`chatrooms/${chatRoomId}/${randomUUID()}`]: { ...sayAs(from, text), ...message },
    [`inbox/${to}/${chatRoomId}`]: {
      _id: serverTimestamp(),
      createdAt: serverTimestamp(),
      chatRoomId,
      chatType: 'chatConnect',
      user_id: from,
      name,
      lastMessage: text,
      isGroup: false,
      isRead: false,
      isNotify: false,
      ...entry,
    },
  })
}
