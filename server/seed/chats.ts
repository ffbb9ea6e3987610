import { roomIds } from '../../src/features/chat/core/roomIds'
import { chance } from '../chance'
import { fullName } from '../views'
import type { World } from '../world'
import { businessChats, groups, guidance, pairs, smallTalk } from './data/chats'
import { day, hour } from './shared'

const signs = '-0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ_abcdefghijklmnopqrstuvwxyz'
/** A key as the phones make them: they sort by time. */
const keyAt = (at: number, place: number) => {
  const time = Array.from({ length: 8 }, (_, i) => signs[Math.floor(at / 64 ** (7 - i)) % 64])
  return time.join('') + String(place).padStart(12, '0')
}

type Line = [by: string, text: string, at: number]
/** When everything was said, counted back from the last line. */
const timed = (luck: ReturnType<typeof chance>, lines: string[], last: number): Line[] => {
  let at = last
  const told: Line[] = []
  for (const line of [...lines].reverse()) {
    const [by, ...text] = line.split(': ')
    if (line) told.unshift([by, text.join(': '), Math.round(at)])
    at -= line ? luck.between(0.3, 12) * 60_000 : luck.between(0.7, 2.5) * day
  }
  return told
}

/** What people have said to each other: rooms, each member's list of them, and requests to chat. */
export const seedChats = (world: World) => {
  const person = (id: string) => world.people.find(({ _id }) => _id === id)!
  const tree: Record<string, Record<string, any>> = {}
  const put = (node: string, id: string, key: string, value: unknown) => {
    tree[node] ??= {}
    tree[node][id] ??= {}
    tree[node][id][key] = value
  }
  const say = (room: string, lines: Line[], more: (by: string) => object = () => ({})) =>
    lines.forEach(([by, text, at], i) => {
      const { name, profilePic: avtar } = person(by)
      const message = { text, name, avtar, user_id: by, isSystemMessage: false, ...more(by) }
      put('chatrooms', room, keyAt(at, i), { _id: at, createdAt: at, ...message })
    })
  const list = (node: string, id: string, chatRoomId: string, [, lastMessage, at]: Line, more: object) =>
    put(node, id, chatRoomId, {
      _id: at,
      createdAt: at,
      chatRoomId,
      lastMessage,
      chatType: 'chatConnect',
      isRead: true,
      ...more,
    })

  for (const { _id, name, email, profilePic: userImg } of world.people) {
    tree.users = { ...tree.users, [_id]: { name, email, userImg, deviceType: '', deviceToken: '' } }
    for (const other of world.ties.from(_id, 'blocks')) put('blockList', _id, other, true)
  }

  for (const { _id, businessCreatedById } of world.business)
    tree.businessOwner = { ...tree.businessOwner, [_id]: businessCreatedById }

  for (const { of, ago, lines, isUnread, request, older = 0 } of pairs) {
    const room = roomIds.direct(...of)
    const luck = chance(room)
    const talk = Array.from({ length: older }, (_, i) =>
      i % 9 ? `${luck.pick(of)}: ${luck.pick(smallTalk)}` : '',
    )
    const told = timed(luck, [...talk, ...lines], world.now() - ago * hour)
    say(room, told)
    const last = told[told.length - 1]
    for (const id of of) {
      const other = person(of.find(one => one !== id)!)
      list('inbox', id, room, last, {
        user_id: other._id,
        name: fullName(other),
        profilePic: other.profilePic,
        isRead: !isUnread || id === last[0],
        isNotify: true,
        isGroup: false,
      })
    }
    const at = told[0][2]
    const [requestorId] = of
    const requestorName = person(requestorId).name
    if (request)
      put('chatRequest', room, keyAt(at, 0), {
        _id: at,
        createdAt: at,
        chatRoomId: room,
        requestorId,
        requestorName,
        status: request,
      })
  }

  for (const { of, name, ago, lines, isUnread } of groups) {
    const luck = chance(name)
    const told = timed(luck, lines, world.now() - ago * hour)
    const room = `group-${told[0][2] - hour}`
    const last = told[told.length - 1]
    const opened: Line = [of[0], 'A new Group has been created', told[0][2] - hour]
    say(room, [opened], () => ({ name: null, isSystemMessage: true }))
    say(room, told, () => ({ name: null }))
    const members = of.map(id => ({ id, name: person(id).name }))
    put('groupChatMember', room, 'admin', members[0])
    put('groupChatMember', room, 'memberList', [...members.slice(1), members[0]])
    const { profilePic } = person(last[0])
    for (const id of of)
      list('inbox', id, room, last, {
        name,
        user_id: last[0],
        profilePic,
        isGroup: true,
        isRead: !isUnread || id === last[0],
      })
  }

  for (const { customer, business, ago, lines } of businessChats) {
    const {
      businessName,
      businessImage,
      businessCreatedById: owner,
    } = world.business.find(({ _id }) => _id === business)!
    const room = roomIds.business(business, owner, customer)
    const told = timed(chance(room), lines, world.now() - ago * hour)
    say(room, told, by => (by === owner ? { name: businessName, avtar: businessImage } : {}))
    const about = {
      businessId: business,
      businessName,
      businessImage,
      businessCreatedById: owner,
      user_id: customer,
      chatType: 'chatBusiness',
    }
    const { profilePic } = person(customer)
    const last = told[told.length - 1]
    list('businessinbox', owner, room, last, {
      ...about,
      name: fullName(person(customer)),
      avtar: profilePic,
    })
    list('businessinbox', customer, room, last, { ...about, name: businessName, avtar: businessImage })
  }

  for (const { of, ago, lines } of guidance) {
    const room = roomIds.guidance(...of)
    const told = timed(chance(room), lines, world.now() - ago * hour)
    say(room, told)
    for (const id of of) {
      const { _id, name, profilePic } = person(of.find(one => one !== id)!)
      const other = { user_id: _id, name, profilePic, isGroup: false, chatType: 'chatGuidence' }
      list('guidenceinbox', id, room, told[told.length - 1], other)
    }
  }
  world.chat.put('', tree)
}
