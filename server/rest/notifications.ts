import { areApart } from '../people'
import { notificationRecord } from '../views'
import type { User, World } from '../world'
import { codeFor, drop, find, need, newestFirst, ok, part, type Routes, refuse } from './kit'
import { peopleRows } from './reading'

const notificationsOf = (world: World, me: User) =>
  world.notifications.filter(({ to, sender }) => to === me._id && !areApart(world, me, sender))
const unread = (world: World, me: User) =>
  notificationsOf(world, me).filter(({ readStatus }) => !readStatus).length

export const notificationRoutes: Routes = {
  'POST /notificationList': ({ world, me, body }) => {
    const rows = notificationsOf(world, me).sort(newestFirst)
    const notif = part(rows, body).map(row => notificationRecord(world, row))
    return { code: codeFor(notif), response: { notif } }
  },
  'POST /getNotificationCount': ({ world, me }) => ok({ totalNotification: unread(world, me) }),
  'GET /getNotificationNRequestCount': ({ world, me }) =>
    ok({
      totalNotification: unread(world, me),
      friendNotification: peopleRows(world, me, world.ties.to(me._id, 'asks')).length,
    }),
  'POST /readNotification': ({ world, me, body }) => {
    const notification = find(world.notifications, need(body, 'notificationId').notificationId)
    if (notification.to !== me._id) refuse('notAllowed', 403)
    notification.readStatus = 1
    return ok()
  },
  'POST /clearNotification': ({ world, me }) => {
    drop(world.notifications, ({ to }) => to === me._id)
    return ok()
  },
}
