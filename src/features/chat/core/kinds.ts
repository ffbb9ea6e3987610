import { AppSingleToken } from '../../../session/AppSingleToken'
import { fullName } from '../../../utils/people'
import type {
  BusinessConversation,
  ChatInboxEntry,
  ChatInboxKind,
  ChatPushType,
  ChatRoomParams,
  ChatType,
  InboxNode,
} from './records'
import { roomIds } from './roomIds'

/** A conversation, as the signed-in user sees it. `roomOf` and `businessRoom` make it from what screens hand on. */
export interface Room {
  kind: RoomKind
  chatRoomId: string
  /** The other side; nobody when it is a group. */
  other: string
  name: string
  picture: string
  business?: BusinessConversation
}

interface Kind {
  chatType: ChatType
  inbox: InboxNode
  push: ChatPushType
  /** Counts for the other side how much waits to be read. */
  counts?: true
  /** The phone shows a notice of its own for each message. */
  tells?: true
  /** Stays in the list when it is cleared. */
  stays?: true
  /** A block here holds nowhere else: the part of its path between who blocks and who is blocked. */
  blocksIn?: (room: Room) => string
}

export const kinds = {
  direct: { chatType: 'chatConnect', inbox: 'inbox', push: 1, counts: true, tells: true },
  group: { chatType: 'chatConnect', inbox: 'inbox', push: 2 },
  match: {
    chatType: 'chatMatch',
    inbox: 'findMatchInbox',
    push: 1,
    counts: true,
    stays: true,
    blocksIn: () => 'match/',
  },
  guidance: { chatType: 'chatGuidence', inbox: 'guidenceinbox', push: 3, counts: true },
  business: {
    chatType: 'chatBusiness',
    inbox: 'businessinbox',
    push: 4,
    blocksIn: ({ business }) => `${business?.businessId}/`,
  },
} satisfies Record<string, Kind>
export type RoomKind = keyof typeof kinds
export const kindOf = (kind: RoomKind): Kind => kinds[kind]

export const inboxOf: Record<ChatInboxKind, InboxNode> = {
  inbox: 'inbox',
  guidenceInbox: 'guidenceinbox',
  matchInbox: 'findMatchInbox',
}

const byType = { chatMatch: 'match', chatGuidence: 'guidance', chatBusiness: 'business' } as const

/** The room of a person or a group. */
export const roomOf = ({ reciever, chatType }: Pick<ChatRoomParams, 'reciever' | 'chatType'>): Room => ({
  kind: chatType === 'chatConnect' ? (reciever.isGroup ? 'group' : 'direct') : byType[chatType],
  chatRoomId: reciever.chatRoomId,
  other: reciever.isGroup ? '' : (reciever._id ?? ''),
  name: reciever.name ?? '',
  picture: reciever.image_thumb ?? '',
})

/** The room of a customer and a business: each has the other before them. */
export const businessRoom = (business: BusinessConversation): Room => {
  const { businessId, businessCreatedById: owner, user_id: customer } = business
  const isOwner = owner === AppSingleToken._id
  return {
    kind: 'business',
    chatRoomId: roomIds.business(businessId, owner, customer),
    other: isOwner ? customer : owner,
    name: business.businessName ?? '',
    picture: business.businessImage ?? '',
    business,
  }
}

/** The same from the list of conversations, where each side has the name of the other. */
export const conversationOf = (entry: ChatInboxEntry): BusinessConversation => {
  const { businessId = '', businessName = '', businessImage = '', businessCreatedById = '', user_id } = entry
  const isCustomer = user_id === AppSingleToken._id
  return {
    businessId,
    businessName,
    businessImage,
    businessCreatedById,
    user_id,
    user_name: isCustomer ? myName() : entry.name,
    user_image: (isCustomer ? AppSingleToken.profilePic : entry.profilePic) ?? '',
  }
}

/** How the signed-in user is called in other people's lists. */
export const myName = () => fullName(AppSingleToken, 'row')
