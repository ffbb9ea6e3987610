import { AppSingleToken } from '../../../session/AppSingleToken'
import { isRoomId } from './database'
import { kinds } from './kinds'
import type { ChatInboxEntry, ChatMember, ChatMessage, GroupChatMembers, InboxNode } from './records'
import { belongsIn, isGroupRoom } from './roomIds'

/*
 * What others have written, as the database holds it: anything may stand there, and a screen must bear it.
 *   messagesIn(value)      those that can be read, in their order
 *   entryIn(inbox, …)      a row of a list of conversations; without a `chatRoomId` it is none
 *   membersOf(group)
 *   nameIn(value)
 */

/** More than anybody reads; longer texts would hold up a phone. */
export const longestMessage = 10_000

const textIn = (value: unknown) => (typeof value === 'string' ? value.slice(0, longestMessage) : '')
/** More would push what one wants to press out of sight. */
export const nameIn = (value: unknown) => textIn(value).trim().slice(0, 100)
const latest = 8.64e15
const timeIn = (value: unknown) => (typeof value === 'number' && value > 0 && value <= latest ? value : 0)

export type KeyedMessage = ChatMessage & { key: string }
export const messagesIn = (held: unknown): KeyedMessage[] =>
  Object.entries<any>(held ?? {})
    // Without what a record named "__proto__" would lend it: the rules know nothing of that.
    .map(([key, message]) => [key, { ...message }] as const)
    .filter(([, message]) => textIn(message.text) && timeIn(message._id) && textIn(message.user_id))
    .map(([key, { _id, text, user_id, name, avtar, isSystemMessage }]) => ({
      key,
      _id,
      createdAt: _id,
      text: textIn(text),
      user_id,
      name: nameIn(name),
      avtar: textIn(avtar),
      isSystemMessage: isSystemMessage === true,
    }))
    .sort((one, other) => one._id - other._id)

export const entryIn = (
  inbox: InboxNode,
  key: string,
  held: any,
  type: ChatInboxEntry['type'] = '',
): ChatInboxEntry => {
  const { isRead, isNotify, profilePic, avtar } = held ?? {}
  const field = (name: string) => textIn(held?.[name])
  const business = {
    businessId: field('businessId'),
    businessName: nameIn(held?.businessName),
    businessImage: field('businessImage'),
    businessCreatedById: field('businessCreatedById'),
  }
  const user_id = field('user_id')
  const isBusiness = inbox === 'businessinbox'
  const isGroup = inbox === 'inbox' && isGroupRoom(key)
  // The key alone says whose room it is: under another one, anybody could pose as somebody else.
  const me = AppSingleToken._id
  const { businessId, businessCreatedById: owner } = business
  const isItsOwn = isBusiness
    ? [owner, user_id].includes(me) && belongsIn(inbox, key, owner, user_id, businessId)
    : isGroup || belongsIn(inbox, key, me, user_id)
  const isThere = !!field('chatRoomId') && isItsOwn
  return {
    _id: key,
    chatRoomId: isThere ? key : '',
    chatType: Object.values(kinds).find(kind => kind.inbox === inbox)!.chatType,
    isGroup,
    name: nameIn(held?.name),
    user_id,
    profilePic: textIn(profilePic ?? avtar),
    text: field('lastMessage'),
    time: timeIn(held?._id),
    isRead: isRead === true,
    isNotify,
    // Nobody lists, counts or announces what has no room.
    type: isThere ? type : 'inboxeDelete',
    ...(isBusiness && business),
  }
}

/** Ids become parts of paths. */
export const membersOf = (group?: GroupChatMembers | null): ChatMember[] =>
  Object.values<any>(group?.memberList ?? {})
    .filter(member => isRoomId(member?.id))
    .map(({ id, name }) => ({ id, name: nameIn(name) }))
