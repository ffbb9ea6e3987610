import type { DataSnapshot } from 'firebase/database'
import { firstPostSeen } from '../../navigation/openingSteps'
import { isStagingBuild } from '../../network/ApiEndpoints'
import { secureStore } from '../../platform/secureStore'
import { AppSingleToken } from '../../session/AppSingleToken'
import { AppEventBus } from '../../utils/AppEventBus'
import { log } from '../../utils/log'
import { settings } from '../../utils/settings'

const open = async () => {
  const { app, auth, database } = await import(/* own file */ './chatDatabase')
  const { emulator, databaseURL, stagingDatabaseURL, ...project } = settings.chat
  const client = app.initializeApp({
    ...project,
    databaseURL: isStagingBuild ? stagingDatabaseURL : databaseURL,
  })
  // Nothing of the sign-in is kept on the device but the password, which the secure store holds.
  const user = auth.initializeAuth(client, { persistence: auth.inMemoryPersistence })
  // After a visit that ended early, the client would otherwise fall back on polling, far slower to connect.
  database.forceWebSockets()
  const data = database.getDatabase(client)
  if (emulator) {
    const { hostname, port, protocol } = new URL(emulator)
    auth.connectAuthEmulator(user, emulator, { disableWarnings: true })
    database.connectDatabaseEmulator(data, hostname, Number(port) || (protocol === 'https:' ? 443 : 80))
  }
  return { auth, user, database, data }
}

type Client = Awaited<ReturnType<typeof open>>
let client: Promise<Client> | undefined

let last: Promise<unknown> = Promise.resolve()
/** Signing in and out take turns, so that what was asked for last holds. */
const inTurn = (step: () => Promise<unknown>) => {
  last = last.then(step).catch(error => log('The chat database did not answer', error))
  return last
}

/** The newest state of a conversation, as lists of conversations and notices read it. */
export interface ChatInboxEntry {
  _id: string
  chatRoomId: string
  /** The other side: a person, or a group whose room it is. */
  name: string
  user_id: string
  profilePic: string
  isGroup: boolean
  /** The last message, and when it came. */
  text: string
  time: number
  chatType: string
  isRead: boolean
  /** False until the user has been told of the last message; groups do not tell. */
  isNotify?: boolean
  /** Set when the conversation has gone. */
  type: '' | 'inboxeDelete'
}

/** Where each kind of conversation has its inbox. */
const inboxes = { inbox: 'inbox', guidenceInbox: 'guidenceinbox', matchInbox: 'findMatchInbox' } as const
const longestInbox = 1000

/** The app's one road to the chat database. Its client is loaded when it is first needed. */
export const ChatService = {
  /** The one client of the process. */
  initializeChatDatabase() {
    client ??= open().catch(error => {
      client = undefined
      throw error
    })
    return client
  },

  /** Signs in, with a new account when there is none yet. Without a password the chat stays signed out. */
  async connectUserByAuthorizingWith(email: string, chatPassword?: string) {
    const { _id, name, profilePic, deviceType, deviceToken } = AppSingleToken
    if (!_id || !email || !chatPassword) return
    await inTurn(async () => {
      const { auth, user, database, data } = await ChatService.initializeChatDatabase()
      await auth
        .signInWithEmailAndPassword(user, email, chatPassword)
        .catch(() => auth.createUserWithEmailAndPassword(user, email, chatPassword))
      database.goOnline(data)
      database
        .set(database.ref(data, `users/${_id}`), {
          name: name || '',
          email,
          userImg: profilePic || '',
          deviceType: deviceType || '',
          deviceToken: deviceToken || '',
        })
        .catch(error => log('The chat user could not be written', error))
    })
  },

  /** The client, signed in. After a restart the stored password does it. */
  async connected() {
    await last
    const opened = await ChatService.initializeChatDatabase()
    if (!opened.user.currentUser)
      await ChatService.connectUserByAuthorizingWith(
        AppSingleToken.email,
        (await secureStore.get('chatPassword')) ?? undefined,
      )
    return opened
  },

  /**
   * Watches a user's conversations: one call for each that there is, that changes or that goes, and one with
   * null while there is none. At the start of the app the feed comes first. The function given back ends the
   * watch.
   */
  loadInbox(userId: string, listener: (entry: ChatInboxEntry | null) => void) {
    let isOver = false
    const stops: (() => void)[] = []
    const watch = async () => {
      await firstPostSeen.reached
      const { database, data } = await ChatService.connected()
      if (isOver) return
      const { onChildAdded, onChildChanged, onChildRemoved, onValue, query, ref, limitToLast } = database
      const inbox = query(ref(data, `inbox/${userId}`), limitToLast(longestInbox))
      const failed = (error: Error) => log('The inbox could not be watched', error)
      const tell = (type: ChatInboxEntry['type']) => (entry: DataSnapshot) => {
        const { _id: time, lastMessage: text, createdAt, ...rest } = entry.val()
        listener({ ...rest, _id: entry.key, time, text, type })
      }
      stops.push(
        onValue(inbox, all => all.exists() || listener(null), failed),
        onChildAdded(inbox, tell(''), failed),
        onChildChanged(inbox, tell(''), failed),
        onChildRemoved(inbox, tell('inboxeDelete'), failed),
      )
    }
    watch().catch(error => log('The chat database did not answer', error))
    return () => {
      isOver = true
      for (const stop of stops) stop()
    }
  },

  /** Remembers that the user has been told of the last message of a conversation. */
  async markNotifedMessages(chatRoomId: string, kind: keyof typeof inboxes) {
    try {
      const { database, data } = await ChatService.connected()
      const entry = database.ref(data, `${inboxes[kind]}/${AppSingleToken._id}/${chatRoomId}`)
      await database.update(entry, { isNotify: true })
    } catch (error) {
      log('A conversation could not be marked', error)
    }
  },

  async logoutFromChatDatabase() {
    await inTurn(async () => {
      if (!client) return
      const { auth, user, database, data } = await client
      await auth.signOut(user)
      database.goOffline(data)
    })
  },
}

AppEventBus.addEventListener('sessionEnded', () => ChatService.logoutFromChatDatabase())
