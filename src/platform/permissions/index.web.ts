import type { PermissionStatus, PermissionsService } from './types'

const words: Record<string, PermissionStatus> = {
  granted: 'authorized',
  denied: 'denied',
  prompt: 'undetermined',
  default: 'undetermined',
}

// Browsers tell the position only to pages that came over a safe connection.
const isTold = () => window.isSecureContext && 'geolocation' in navigator

// A browser asks for the position when it is first wanted, so that asking means wanting one.
const askForLocation = () =>
  new Promise<PermissionStatus>(resolve =>
    navigator.geolocation.getCurrentPosition(
      () => resolve('authorized'),
      error => resolve(error.code === error.PERMISSION_DENIED ? 'denied' : 'authorized'),
    ),
  )

// Older browsers tell only by the answer itself.
const locationStatus = async () =>
  navigator.permissions
    ? words[(await navigator.permissions.query({ name: 'geolocation' })).state]
    : askForLocation()

export const permissions: PermissionsService = {
  async status(kind) {
    if (kind === 'location') return isTold() ? locationStatus() : 'restricted'
    if (kind === 'notification') return 'Notification' in window ? words[Notification.permission] : 'denied'
    // The file dialog is the permission.
    return 'authorized'
  },
  async request(kind) {
    if (kind === 'location') return isTold() ? askForLocation() : 'restricted'
    if (kind === 'notification' && 'Notification' in window) {
      // Firefox and Safari ask only those who have just pressed something.
      await new Promise(done => window.addEventListener('click', done, { capture: true, once: true }))
      return words[await Notification.requestPermission()]
    }
    return permissions.status(kind)
  },
}
