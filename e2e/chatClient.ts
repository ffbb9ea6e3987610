import { deleteApp, initializeApp } from 'firebase/app'
import {
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  getAuth,
  signInWithEmailAndPassword,
} from 'firebase/auth'
import { connectDatabaseEmulator, getDatabase, ref, serverTimestamp, update } from 'firebase/database'
import type { Server } from './journey'

/** Writes to the chat database as a member who has no need of the app. Fails when the database refuses. */
export const writeAs = async (
  { port, address, world }: Server,
  id: string,
  changes: Record<string, unknown>,
) => {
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

/** What a message leaves in the receiver's list of conversations. */
export const entryFrom = (user_id: string, chatRoomId: string, name: string, lastMessage: string) => ({
  chatRoomId,
  user_id,
  name,
  lastMessage,
  _id: serverTimestamp(),
  createdAt: serverTimestamp(),
  chatType: 'chatConnect',
  isGroup: false,
  isRead: false,
  isNotify: false,
})
