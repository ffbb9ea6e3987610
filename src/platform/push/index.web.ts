import type { Notice, PushService } from './types'

const shown = new Set<Notification>()
let isInSight: Parameters<PushService['leaveOut']>[0] = () => false
const openListeners = new Set<(notice: Notice) => void>()

/** A browser shows the app's own notices; messages of the server reach phones only. */
export const push: PushService = {
  deviceToken: async () => '',
  onDeviceToken: () => () => {},
  onOpened(listener) {
    openListeners.add(listener)
    return () => {
      openListeners.delete(listener)
    }
  },
  openedAtStart: async () => undefined,
  leaveOut(test) {
    isInSight = test
  },
  async show({ title, message, subText, data = {} }) {
    // The browser would keep each notice that it may not show as long as the page is open.
    if (isInSight(data) || window.Notification?.permission !== 'granted') return
    const notification = new Notification(title, {
      body: [subText, message].filter(Boolean).join('\n'),
      // Each open tab shows it: the browser keeps one of those that are marked alike.
      tag: JSON.stringify([title, message, data]),
    })
    notification.onclick = () => {
      window.focus()
      notification.close()
      for (const listener of openListeners) listener({ title, message, data, isRemote: false })
    }
    notification.onclose = () => shown.delete(notification)
    shown.add(notification)
  },
  async clear() {
    for (const notification of shown) notification.close()
  },
}
