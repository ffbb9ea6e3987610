import { isStagingBuild } from '../../../network/ApiEndpoints'
import { connectivity } from '../../../platform/connectivity'
import { secureStore } from '../../../platform/secureStore'
import { update } from '../../../platform/update'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { AppEventBus } from '../../../utils/AppEventBus'
import { log } from '../../../utils/log'
import { settings } from '../../../utils/settings'
import type { ChatUserRecord } from './records'

let isConnected = false

const open = async () => {
  const { app, auth, database } = await update.bring(() => import(/* own file */ './chatDatabase'))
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
  database.onValue(database.ref(data, '.info/connected'), state => {
    isConnected = state.val()
  })
  // After a long time without a connection the client would wait for minutes.
  let wasOnline = true
  connectivity.watch(isOnline => {
    if (isOnline && !wasOnline) reconnect()
    wasOnline = isOnline
  })
  return { auth, user, database, data }
}

type Client = Awaited<ReturnType<typeof open>>
let client: Promise<Client> | undefined
/** The client, if there is one: whoever asked for it hears why there is none. */
const present = () => client?.catch(() => undefined)

let last: Promise<unknown> = Promise.resolve()
/** Signing in and out take turns, so that what was asked for last holds. */
const inTurn = (step: () => Promise<unknown>) => {
  last = last.then(step).catch(error => log('The chat database did not answer', error))
  return last
}

/** Tells the chat who the signed-in user is. Nobody waits for it. */
const writeUser = ({ user, database, data }: Client) => {
  const { _id, name, profilePic, deviceType, deviceToken } = AppSingleToken
  const email = user.currentUser?.email
  if (!_id || !email) return
  const record: ChatUserRecord = {
    name: name || '',
    email,
    userImg: profilePic || '',
    deviceType: deviceType || '',
    deviceToken: deviceToken || '',
  }
  database
    .set(database.ref(data, `users/${_id}`), record)
    .catch(error => log('The chat user could not be written', error))
}

/** The way to the chat database, for those who are signed in. Its client is loaded when it is first needed. */
export const chatConnection = {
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
    if (!AppSingleToken._id || !email || !chatPassword) return
    await inTurn(async () => {
      const opened = await chatConnection.initializeChatDatabase()
      const { auth, user, database, data } = opened
      await auth
        .signInWithEmailAndPassword(user, email, chatPassword)
        .catch(() => auth.createUserWithEmailAndPassword(user, email, chatPassword))
      database.goOnline(data)
      writeUser(opened)
    })
  },

  /** Signs in with a password that the server has just given, and keeps it for the next starts. */
  async connectWithNew(chatPassword?: string) {
    if (!chatPassword) return
    secureStore
      .set('chatPassword', chatPassword)
      .catch(error => log('The chat password could not be stored', error))
    await chatConnection.connectUserByAuthorizingWith(AppSingleToken.email, chatPassword)
  },

  /** The client, signed in. After a restart the stored password does it. */
  connected() {
    connecting ??= signedIn().finally(() => {
      connecting = undefined
    })
    return connecting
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

const signedIn = async () => {
  await last
  const opened = await chatConnection.initializeChatDatabase()
  if (!opened.user.currentUser)
    await chatConnection.connectUserByAuthorizingWith(
      AppSingleToken.email,
      (await secureStore.get('chatPassword')) ?? undefined,
    )
  if (!opened.user.currentUser) throw new Error('Not signed in to the chat')
  return opened
}
/** Those who ask at the same moment share one attempt. */
let connecting: Promise<Client> | undefined

/** Tries to reach the database at once, if it is out of reach. */
export const reconnect = async () => {
  const opened = await present()
  if (isConnected || !opened?.user.currentUser) return
  opened.database.goOffline(opened.data)
  opened.database.goOnline(opened.data)
}

AppEventBus.addEventListener('updateProfileData', async () => {
  const opened = await present()
  if (opened) writeUser(opened)
})
AppEventBus.addEventListener('sessionEnded', () => chatConnection.logoutFromChatDatabase())
