import { isAnswered, isRequest } from '../notify'
import { areApart } from '../people'
import { notificationRecord } from '../views'
import type { Notification, User, World } from '../world'
import { codeFor, find, invalid, need, newestFirst, ok, part, type Routes, refuse, text } from './kit'

const noticesOf = (world: World, me: User, where: (notice: Notification) => boolean) =>
  world.notifications
    .filter(
      one => one.to === me._id && !areApart(world, me, one.sender) && !isAnswered(world, one) && where(one),
    )
    .sort(newestFirst)
const listed = (world: World, me: User) => noticesOf(world, me, ({ isCleared }) => !isCleared)
const unread = (world: World, me: User) => listed(world, me).filter(({ readStatus }) => !readStatus).length

export const notificationRoutes: Routes = {
  /** All that happened, or only what waits for an answer. */
  'POST /notificationList': ({ world, me, body }) => {
    const action = text(body, 'action')
    if (action && action !== 'friendrequest') invalid('action')
    const rows = part(action ? noticesOf(world, me, isRequest) : listed(world, me), body)
    const shown = rows.map(row => notificationRecord(world, row))
    return { code: codeFor(rows), response: action ? { data: shown } : { notif: shown } }
  },
  'POST /getNotificationCount': ({ world, me }) => ok({ totalNotification: unread(world, me) }),
  'GET /getNotificationNRequestCount': ({ world, me }) =>
    ok({
      totalNotification: unread(world, me),
      friendNotification: noticesOf(world, me, isRequest).length,
    }),
  'POST /readNotification': ({ world, me, body }) => {
    const notification = find(world.notifications, need(body, 'notificationId').notificationId)
    if (notification.to !== me._id) refuse('notAllowed', 403)
    notification.readStatus = 1
    return ok()
  },
  /** What waits for an answer stays, and counts as seen. */
  'POST /clearNotification': ({ world, me }) => {
    for (const one of world.notifications)
      if (one.to === me._id) Object.assign(one, isRequest(one) ? { readStatus: 1 } : { isCleared: true })
    return ok()
  },
}
