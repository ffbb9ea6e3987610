import { AppEventBus } from '../../utils/AppEventBus'
import type { OpenTab, OpenWindow } from './types'

/** Sites where the member may be signed in. */
const visited = new Set<Window>()
AppEventBus.addEventListener('sessionEnded', () => {
  for (const site of visited) site.close()
  visited.clear()
})

/** A browser tells only addresses of our own. */
const addressOf = (opened: Window) => {
  try {
    return opened.location.href
  } catch {
    return undefined
  }
}

export const openWindow: OpenWindow | undefined = (url, onAddress) => {
  const opened = window.open('', '_blank')
  if (!opened) return
  // The page must not lead the app's own window away.
  opened.opener = null
  opened.location.href = url
  visited.add(opened)
  let last: string | undefined
  const timer = setInterval(() => {
    if (opened.closed) return clearInterval(timer)
    const address = addressOf(opened)
    if (address && address !== last) onAddress(address)
    last = address
  }, 300)
  return () => {
    clearInterval(timer)
    opened.close()
  }
}

export const openTab: OpenTab | undefined = url => {
  if (!navigator.userActivation?.isActive) return false
  window.open(url, '_blank', 'noopener')
  return true
}
