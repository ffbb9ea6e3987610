import { notificationRecord } from '../views'
import type { User, World } from '../world'
import { codeFor, drop, find, need, newestFirst, ok, part, type Routes, refuse } from './kit'

const unread = ({ notifications }: World, { _id }: User) =>
  notifications.filter(({ to, readStatus }) => to === _id && !readStatus).length

export const notificationRoutes: Routes = {
  'POST /notificationList': ({ world, me, body }) => {
    const rows = world.notifications.filter(({ to }) => to === me._id).sort(newestFirst)
    const notif = part(rows, body).map(row => notificationRecord(world, row))
    return { code: codeFor(notif), response: { notif } }
  },
  'POST /getNotificationCount': ({ world, me }) => ok({ totalNotification: unread(world, me) }),
  'GET /getNotificationNRequestCount': ({ world, me }) =>
    ok({ totalNotification: unread(world, me), friendNotification: world.ties.to(me._id, 'asks').length }),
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
