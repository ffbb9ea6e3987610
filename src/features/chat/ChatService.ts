import { AppSingleToken } from '../../session/AppSingleToken'
import { block, isBlockedByOther, ownBlock } from './core/blocks'
import { answerRequests, askToChat, newRequest, requestList } from './core/chatRequests'
import { chatConnection } from './core/connection'
import { newKey, now, oneMore, read, watch, write } from './core/database'
import { addMembers, foundGroup, leaveGroup, removeMembers, renameGroup } from './core/groups'
import { membersOf } from './core/held'
import { forgetUnread, type HearsEntries, markEntry, watchInbox, watchInboxLater } from './core/inbox'
import { businessRoom, inboxOf, kinds, type Room, roomOf } from './core/kinds'
import { clear, clearedPath, pushNotice, send, systemLine, watchMessages } from './core/messages'
import type {
  BusinessConversation,
  ChatInboxKind,
  ChatReceiver,
  ChatType,
  GroupChatMembers,
  MessageRequest,
} from './core/records'
import { roomIds } from './core/roomIds'

type Said = readonly { text: string }[]
type Receiver = Omit<ChatReceiver, 'chatRoomId'> & { _id: string }

const say = async (room: Room, [message]: Said) => send(room, message.text, await newKey())
const between = (chatType: ChatType, reciever: Receiver, chatRoomId: string) =>
  roomOf({ reciever: { ...reciever, chatRoomId }, chatType })

/** The other side of a block, and where it holds. */
const person = (other: string) => ({ kind: 'direct', other }) as const
const match = (other: string) => ({ kind: 'match', other }) as const
const customer = (businessId: string, other: string) =>
  ({ kind: 'business', other, business: { businessId } as BusinessConversation }) as const
const hasBlocked = async (side: Parameters<typeof ownBlock>[0]) => !!(await read(ownBlock(side)))

/** Ends what a screen watches, by the functions that it got for that. */
const closeAll = (stops: readonly (() => void)[]) => {
  for (const stop of stops) stop()
}
const isThere = (path: string, tell: (isThere: boolean) => void) => watch(path, value => tell(value !== null))

/**
 * All that the rest of the app can ask the chat for, by name. What watches something gives back the function that
 * ends the watch; everything else gives a promise, which fails when the database refuses.
 */
export const ChatService = {
  ...chatConnection,
  closeChat: closeAll,
  closeMessageReceiver: closeAll,
  removeUserFromDB: () => write({ [`users/${AppSingleToken._id}`]: null }),

  // Two people
  getChatRoomIdFor: roomIds.direct,
  sendMessage: (sender: string, receiver: Receiver, said: Said, chatType: ChatType = 'chatConnect') =>
    say(between(chatType, receiver, roomIds.direct(sender, receiver._id)), said),
  loadMessagesFor: watchMessages,
  loadInbox: watchInboxLater,
  markReadMessages: (id: string, kind: ChatInboxKind) => markEntry(inboxOf[kind], id, { isRead: true }),
  markNotifedMessages: (id: string, kind: ChatInboxKind) => markEntry(inboxOf[kind], id, { isNotify: true }),
  increaseUnreadCountFor: (user: string, id: string) =>
    write({ [`unread/${user}/${id}/unreadCount`]: oneMore }),
  markReadAllMessages: (other: string) => forgetUnread(roomIds.direct(other, AppSingleToken._id)),
  isUnreadMessagesAvailable: async (other: string) =>
    !!(await read(`unread/${AppSingleToken._id}/${roomIds.direct(other, AppSingleToken._id)}/unreadCount`)),
  deleteChatFor: (chatRoomId: string, chatType: ChatType) =>
    clear(roomOf({ reciever: { chatRoomId, name: '' }, chatType })),
  getDeletionTimestampFor: (other: string) =>
    read<number>(clearedPath(roomIds.direct(other, AppSingleToken._id))),
  sendServerPushNotification: pushNotice,

  // Requests, blocks, and who is writing
  chatRequest: async (id: string, status: MessageRequest['status']) =>
    write({ [`chatRequest/${id}/${await newKey()}`]: newRequest(id, status) }),
  readChatRequest: (id: string, tell: (requests: ReturnType<typeof requestList> | null) => void) =>
    watch<Record<string, MessageRequest>>(`chatRequest/${id}`, held => tell(held && requestList(held))),
  updateChatRequest: (id: string, key: string, requestorName: string, status: 'accepted' | 'declined') =>
    answerRequests(id, [key], requestorName, status),
  messageRequest: askToChat,
  blockUserWith: (id: string) => block(person(id), true),
  unblockUserWith: (id: string) => block(person(id), false),
  blockBusinessUserWith: (businessId: string, id: string) => block(customer(businessId, id), true),
  unblockBusinessUserWith: (businessId: string, id: string) => block(customer(businessId, id), false),
  blockUserWithMatch: (id: string) => block(match(id), true),
  unblockUserWithMatch: (id: string) => block(match(id), false),
  checkOtherUserBlockStatusFor: (id: string) => hasBlocked(person(id)),
  checkMyBlockStatusFor: (id: string) => isBlockedByOther(person(id)),
  checkOtherMatchBlockStatusFor: (id: string) => hasBlocked(match(id)),
  checkMyBlockStatusForMatch: (id: string) => isBlockedByOther(match(id)),
  checkOtherUserBlockStatusForBusiness: (businessId: string, id: string) =>
    hasBlocked(customer(businessId, id)),
  checkMyBlockStatusForBusiness: (businessId: string, id: string) =>
    isBlockedByOther(customer(businessId, id)),
  checkIfOtherUserBlockedByAdmin: (id: string, tell: (isBlocked: boolean) => void) =>
    isThere(`blockedUsersRef/${id}`, tell),
  checkIfCurrentServiceBlockedByAdmin: (id: string, tell: (isBlocked: boolean) => void) =>
    isThere(`blockedServicesRef/${id}`, tell),
  // The rest of the record is private.
  checkIfUserHasDeactivatedItsAccount: (id: string, tell: (isGone: boolean) => void) =>
    isThere(`users/${id}/name`, hasAccount => tell(!hasAccount)),
  blockUserByAdmin: () => write({ [`blockedUsersRef/${AppSingleToken._id}/isBlocked`]: false }),
  blockServiceByAdmin: (id: string) => write({ [`blockedServicesRef/${id}/isBlocked`]: false }),
  setTypingStatus: (first: string, second: string, value: unknown) =>
    write({ [`typing/typing/${first}/${second}`]: value }),
  groupMemberSearch: (id: string, start: string, tell: (memberId: string) => void) =>
    watch<GroupChatMembers>(`groupChatMember/${id}`, group => {
      for (const { id, name } of membersOf(group)) if (name.startsWith(start)) tell(id)
    }),

  // Groups
  generateGroupSystemMessage: foundGroup,
  sendGroupMessage: (chatRoomId: string, said: Said, name: string) =>
    say(roomOf({ reciever: { chatRoomId, name, isGroup: true }, chatType: 'chatConnect' }), said),
  updateGroupName: renameGroup,
  addGroupMember: addMembers,
  removeGroupMember: removeMembers,
  leaveGroupConversation: leaveGroup,
  loadMemberForGroup: (id: string, tell: (group: { list: GroupChatMembers } | null) => void) =>
    watch<GroupChatMembers>(`groupChatMember/${id}`, list => tell(list && { list })),

  // Match, guidance and businesses
  getChatRoomIdForMatch: roomIds.match,
  getChatRoomIdForBusiness: roomIds.business,
  sendMatchMessage: (sender: string, receiver: Receiver, said: Said) =>
    say(between('chatMatch', receiver, roomIds.match(sender, receiver._id)), said),
  sendGuidenceMessage: (id: string, receiver: Receiver, said: Said) =>
    say(between('chatGuidence', receiver, id), said),
  sendBusinessMessage: (said: Said, business: BusinessConversation) => say(businessRoom(business), said),
  loadFindMatchInbox: (user: string, tell: HearsEntries) => watchInbox('findMatchInbox', user, tell),
  loadGuidenceInbox: (user: string, tell: HearsEntries) => watchInbox('guidenceinbox', user, tell),
  loadBusinessInbox: (user: string, tell: HearsEntries) => watchInbox('businessinbox', user, tell),
  loadMessagesForBusiness: (business: BusinessConversation, tell: Parameters<typeof watchMessages>[1]) =>
    watchMessages(businessRoom(business).chatRoomId, tell),
  deleteChatForBusiness: (business: BusinessConversation) => clear(businessRoom(business)),
  getDeletionTimestampForBusiness: (business: BusinessConversation) =>
    read<number>(clearedPath(businessRoom(business).chatRoomId)),
  getDeletionTimestampForGuidence: (id: string) => read<number>(clearedPath(id)),
  /** A room of several people who speak for a business. */
  generateBusinessSystemMessage: async (
    text: string,
    { _id, name, image }: { _id: string; name: string; image: string },
    chatType: ChatType,
    memberList: string[],
  ) => {
    const chatRoomId = `business-${_id}`
    const times = { _id: now, createdAt: now }
    const about = {
      businessId: _id,
      name,
      avtar: image,
      chatRoomId,
      chatType,
      lastMessage: text,
      isRead: false,
    }
    await write({
      [`businessMember/${chatRoomId}`]: { memberList, admin: { id: AppSingleToken._id } },
      [`chatrooms/${chatRoomId}/${await newKey()}`]: { ...systemLine(text), avtar: image },
      ...Object.fromEntries(
        memberList.map(id => [`${kinds.business.inbox}/${id}/${chatRoomId}`, { ...about, ...times }]),
      ),
    })
  },
}
