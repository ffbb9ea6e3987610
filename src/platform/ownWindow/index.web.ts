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

/** Nothing, when the browser lets no window open. */
const openBeside = (url: string) => {
  const opened = window.open('', '_blank')
  if (!opened) return
  // The page must not lead the app's own window away.
  opened.opener = null
  opened.location.href = url
  return opened
}

export const openWindow: OpenWindow | undefined = (url, onAddress) => {
  const opened = openBeside(url)
  if (!opened) return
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

/** Older browsers do not tell whether anybody has tapped, and Safari forgets it over a request. */
export const openTab: OpenTab | undefined = url =>
  navigator.userActivation?.isActive !== false && !!openBeside(url)
