import { NavigationService } from '../../navigation/NavigationService'
import { type EntityKind, openEntity } from '../../navigation/openEntity'
import type { ServerRecord } from '../../types'

/** The codes of notifications, by what they open. */
const pages: { [Kind in EntityKind]?: string[] } = {
  post: ['101', '102', '103'],
  event: ['104', '105', '123', '124', '125'],
  user: ['106', '107'],
  group: ['111', '112', '113', '114', '115', '116'],
  business: ['131', '132', '133'],
  parish: ['144', '145', '146', '147'],
}
const kinds = new Map(
  Object.entries(pages).flatMap(([kind, codes]) => codes.map(code => [code, kind as EntityKind])),
)
/** Those that open a tab of the notification area. */
const tabs = new Map([
  ['117', 0],
  ['8', 1],
  ['9', 1],
])

/** A notification that the user has tapped: one of the app's own carries `userInfo`, one of the server `_data`. */
export interface TappedNotification {
  userInfo?: ServerRecord
  _data?: ServerRecord
}

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    notificationReceive: TappedNotification
  }
}

const isInFront = (chatRoomId: string) => {
  const shown = NavigationService.current()?.params as ServerRecord | undefined
  return shown?.reciever?.chatRoomId === chatRoomId
}

/** Opens what a tapped notification is about; `host` is the route that hears of the tap. */
export const notificationOpenInProperPage = (
  { userInfo, _data }: TappedNotification,
  host: { key: string; name: string },
) => {
  const { type, objectId, chatRoomId, ...other } = userInfo ?? _data ?? {}
  const kind = kinds.get(type)
  if (kind) {
    if (objectId) openEntity(kind, objectId, kind === 'event' ? 'Event' : undefined)
  } else if (tabs.has(type)) NavigationService.navigate('PushNotification', { index: tabs.get(type) })
  else if (chatRoomId && !isInFront(chatRoomId)) {
    const { user_id, name, profilePic, isGroup } = other
    NavigationService.navigateToStackAction('ChatPage', {
      reciever: { _id: user_id, name, image_thumb: profilePic, isGroup, chatRoomId },
      key: host.key,
      prevRouteName: host.name,
      chatType: 'chatConnect',
    })
  }
}
