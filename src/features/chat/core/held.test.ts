import { AppSingleToken } from '../../../session/AppSingleToken'
import { lastingPicture } from '../inbox/InboxRow'
import { entryIn, longestMessage, membersOf, messagesIn } from './held'

test('a message that cannot be read costs its own row', () => {
  const good = { _id: 1, text: 'Hello', user_id: 'ben', name: 'Ben' }
  const held = {
    a: good,
    b: 'nonsense',
    c: { ...good, text: { a: 1 } },
    d: { ...good, _id: 'today' },
    e: { ...good, _id: 1e300 },
    f: { text: 'Nobody', _id: 1 },
    g: { ...good, text: 'x'.repeat(1e6), name: [1], avtar: { uri: 1 } },
  }
  const [first, last, ...others] = messagesIn(held)
  expect(first).toMatchObject({ key: 'a', text: 'Hello', name: 'Ben' })
  expect([last.key, last.text.length, last.name, last.avtar]).toEqual(['g', longestMessage, '', ''])
  expect(others).toEqual([])
})

test('an entry leads to its own room, whatever it says', () => {
  AppSingleToken._id = 'maria'
  const trick = {
    chatRoomId: 'thomas-maria',
    user_id: 'ben',
    isGroup: true,
    chatType: 'none',
    _id: 'now',
    name: { a: 1 },
  }
  expect(entryIn('inbox', 'maria-ben', trick)).toMatchObject({
    chatRoomId: 'maria-ben',
    isGroup: false,
    chatType: 'chatConnect',
    time: 0,
    name: '',
  })
  // Somebody blocked would come in again under another name.
  for (const key of ['maria-zz-ben', 'findMatch-maria-ben', 'maria-claire'])
    expect(entryIn('inbox', key, trick).chatRoomId).toBe('')
  const bakery = { chatRoomId: 'x', businessId: 'bakery', businessCreatedById: 'grace', user_id: 'maria' }
  const roomOf = (key: string, held: unknown) => entryIn('businessinbox', key, held).chatRoomId
  expect(roomOf('maria-bakery-grace', bakery)).toBe('maria-bakery-grace')
  expect(roomOf('maria-bakery-ben', bakery)).toBe('')
  expect(roomOf('claire-bakery-grace', { ...bakery, user_id: 'claire' })).toBe('')
  // Left behind by a mark alone.
  expect(entryIn('inbox', 'maria-ben', { isRead: true })).toMatchObject({
    chatRoomId: '',
    type: 'inboxeDelete',
  })
})

test('members without an id that can stand in a path are none', () => {
  const memberList: any = [{ id: 'ben', name: 5 }, { id: 'maria/ben' }, { id: { a: 1 } }, null, 'ben']
  expect(membersOf({ memberList })).toEqual([{ id: 'ben', name: '' }])
})

test('pictures of Facebook are asked for by their number', () => {
  const address = (asid: string) => lastingPicture(`https://pictures.example/p?asid=${asid}&ext=1`)
  expect(address('123')).toMatch(/\/123\/picture\?type=large/)
  expect(address('../me')).toBe('https://pictures.example/p?asid=../me&ext=1')
})
