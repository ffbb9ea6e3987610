import type { Notice, PushService } from './types'

const shown = new Map<string, Notification>()
const openListeners = new Set<(notice: Notice) => void>()
let count = 0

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
  async show({ title, message, subText, data = {} }) {
    const id = String(++count)
    const notification = new Notification(title, { body: [subText, message].filter(Boolean).join('\n') })
    notification.onclick = () => {
      window.focus()
      notification.close()
      for (const listener of openListeners) listener({ title, message, data, isRemote: false })
    }
    notification.onclose = () => shown.delete(id)
    shown.set(id, notification)
    return id
  },
  async cancel(id) {
    shown.get(id)?.close()
  },
  async clear() {
    for (const notification of shown.values()) notification.close()
  },
}
