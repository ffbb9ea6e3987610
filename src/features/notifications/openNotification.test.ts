import { NavigationService } from '../../navigation/NavigationService'
import type { Params } from '../../navigation/resolve'
import type { NotificationRecord } from '../../records/NotificationRecord'
import { AppSingleToken } from '../../session/AppSingleToken'
import { notificationOpenInProperPage, openNotification, openRequest } from './openNotification'

const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue()
const push = jest.spyOn(NavigationService, 'navigateToStackAction').mockReturnValue()

/** The route that has opened, with its parameters. */
const opened = () => {
  const calls = [...navigate.mock.calls, ...push.mock.calls] as unknown as [key: string, params?: Params][]
  expect(calls.length).toBeLessThan(2)
  return calls[0] ?? []
}

beforeEach(() => {
  jest.clearAllMocks()
  AppSingleToken._id = 'me'
})

type Opened = [route?: string, id?: string | number]
const of = (route: string): Opened => [route, 'it']
const asker: Opened = ['UserProfile', 'ann']
const requests: Opened = ['PushNotification', 1]

test.each<[type: number, list: Opened, request: Opened, phone: Opened]>([
  [4, asker, asker, of('UserProfile')],
  [5, of('UserProfile'), asker, of('UserProfile')],
  [8, of('MyParishDetails'), of('MyParishDetails'), requests],
  [9, of('MyGroupProfile'), of('GroupDetailsInfo'), requests],
  [101, of('FeedDetail'), asker, of('FeedDetail')],
  [105, of('FeedDetail'), asker, of('FeedDetail')],
  [108, of('FeedDetail'), asker, of('FeedDetail')],
  [111, of('GroupDetailsInfo'), asker, of('GroupDetailsInfo')],
  [117, of('GroupDetailsInfo'), asker, ['PushNotification', 0]],
  [123, of('EventDetailsInfo'), asker, of('EventDetailsInfo')],
  [131, of('BusinessDetailInfo'), of('BusinessDetailInfo'), of('BusinessDetailInfo')],
  [138, of('MyBusinessProfile'), of('BusinessDetailInfo'), of('MyBusinessProfile')],
  [146, of('MyParishProfile'), asker, of('MyParishDetails')],
  [208, of('VideoFeedCommentList'), asker, of('VideoFeedCommentList')],
  [999, [], asker, []],
])('a notice of the kind %i leads to the same thing from everywhere', (type, ...expected) => {
  const notice: NotificationRecord = { _id: 'n', type, ObjectId: 'it', sender: 'ann' }
  const places = [
    () => openNotification(notice),
    () => openRequest(notice),
    () => notificationOpenInProperPage({ _data: { type: String(type), objectId: 'it' } }),
  ]
  const found = places.map(open => {
    jest.clearAllMocks()
    open()
    const [route, { id, userId, eventId, postId, index } = {} as Params] = opened()
    return route ? [route, id ?? userId ?? eventId ?? postId ?? index] : []
  })
  expect(found).toEqual(expected)
})

const chat = {
  type: '',
  chatRoomId: 'room',
  user_id: 'ben',
  name: 'Ben',
  profilePic: 'ben.jpg',
  isGroup: false,
}

test.each([
  [
    { _data: { type: '102', objectId: '1' }, userInfo: chat },
    'ChatPage',
    {
      reciever: { _id: 'ben', name: 'Ben', image_thumb: 'ben.jpg', isGroup: false, chatRoomId: 'room' },
      chatType: 'chatConnect',
    },
  ],
  [
    { _data: { ...chat, type: '2', isGroup: 'true', chatRoomId: 'group-1' } },
    'ChatPage',
    { reciever: { isGroup: true, chatRoomId: 'group-1' } },
  ],
  // In texts alone, "false" is true.
  [{ _data: { ...chat, type: '1', isGroup: 'false' } }, 'ChatPage', { reciever: { isGroup: false } }],
  [{ _data: { ...chat, type: '3', chatRoomId: 'guidence-b-a' } }, 'ChatPageGuidence', {}],
  [{ _data: { ...chat, type: '1', chatRoomId: 'findMatch-b-a' } }, 'ChatMatchPage', {}],
  // The number of a friend request, too.
  [{ _data: { ...chat, type: '4', chatRoomId: 'b-shop-a' } }, 'ChatBusinessPage', { chatRoomId: 'b-shop-a' }],
])('a message of the chat, %j, opens its room', (notification, route, params) => {
  notificationOpenInProperPage(notification)
  expect(opened()).toMatchObject([route, params])
})

test('a notice that also names who caused it leads to what it is about', () => {
  notificationOpenInProperPage({ _data: { type: '101', objectId: 'it', user_id: 'ben', name: 'Ben' } })
  expect(opened()[0]).toBe('FeedDetail')
})

test.each(['', '../users/ben'])('a message of the room "%s" opens the conversations', chatRoomId => {
  notificationOpenInProperPage({ _data: { ...chat, type: '1', chatRoomId } })
  expect(opened()[0]).toBe('Chat')
})

test.each([{}, { _data: { type: '102' } }, { _data: { type: '117', objectId: '' }, userInfo: {} }])(
  'a tapped notice that names nothing, %j, opens nothing',
  notification => {
    notificationOpenInProperPage(notification)
    expect(opened()).toEqual([])
  },
)

test('the conversation in front does not open a second time', () => {
  const params = { reciever: { chatRoomId: 'room' } }
  const current = jest
    .spyOn(NavigationService, 'current')
    .mockReturnValue({ key: 'c', name: 'ChatPage', params })
  notificationOpenInProperPage({ userInfo: chat })
  expect(opened()).toEqual([])
  notificationOpenInProperPage({ userInfo: { ...chat, chatRoomId: 'other' } })
  expect(opened()[0]).toBe('ChatPage')
  current.mockRestore()
})
