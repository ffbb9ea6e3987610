import { seed } from '../../../../server/seed/seed'
import { createWorld } from '../../../../server/world'
import { keepDraft } from '../../../network/sendDraft'
import { AppStore } from '../../../store/AppStore'
import { put } from '../../../store/actions'
import { localChat } from '../../../testing/localChat'
import { signInTo } from '../../../testing/localServer'
import type { Room } from '../core/kinds'
import { deliverKept, draftRoom, type Unsent, write } from './delivery'

let mockChat: ReturnType<typeof localChat>
/** What happens while the phone waits for a key. */
let mockMeanwhile = () => {}
let mockLosesAnswer = false
jest.mock('../core/database', () => ({
  ...jest.requireActual('../core/database'),
  online: async () => {},
  read: (path: string) => mockChat.read(path),
  write: (changes: Record<string, unknown>) => mockChat.write(changes),
  writeLater: async (changes: Record<string, unknown>) => {
    await mockChat.write(changes)
    if (mockLosesAnswer) throw new Error('The connection was lost')
  },
  newKey: async () => {
    mockMeanwhile()
    return mockChat.newKey()
  },
}))

const { store } = AppStore()
const room: Room = { kind: 'direct', chatRoomId: 'maria-claire', other: 'claire', name: '', picture: '' }
const unsent = () => store.getState().drafts.drafts as Unsent[]
const said = async () =>
  Object.values<any>((await mockChat.read('chatrooms/maria-claire')) as object).filter(
    ({ text }) => text === 'Psst',
  )
const settle = () => new Promise(done => setTimeout(done, 50))

beforeEach(() => {
  const world = createWorld()
  seed(world, 0)
  mockChat = localChat(world)
  mockMeanwhile = () => {}
  mockLosesAnswer = false
  signInTo(world, 'maria')
})

test('a message whose answer was lost is there once', async () => {
  mockLosesAnswer = true
  store.dispatch(write(room, 'Psst'))
  await settle()
  expect([(await said()).length, unsent()]).toEqual([1, []])
})

test('a message neither leaves nor stays when its writer signs out meanwhile', async () => {
  mockMeanwhile = () => store.dispatch(put('SETTINGS_LOGOUT', undefined))
  store.dispatch(write(room, 'Psst'))
  await settle()
  expect([(await said()).length, unsent()]).toEqual([0, []])
})

test('what was kept over a restart arrives before what is written then', async () => {
  const kept = { room: draftRoom(room.chatRoomId), to: room, at: 0 }
  for (const text of ['One', 'Two', 'Three']) store.dispatch(keepDraft({ ...kept, _id: text, text }))
  store.dispatch(deliverKept)
  store.dispatch(write(room, 'Four'))
  await settle()
  const texts = Object.values<any>((await mockChat.read('chatrooms/maria-claire')) as object).map(
    ({ text }) => text,
  )
  expect(texts.slice(-4)).toEqual(['One', 'Two', 'Three', 'Four'])
})
