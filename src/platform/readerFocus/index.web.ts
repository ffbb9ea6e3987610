import { isShown } from './reachable'
import type { ReaderFocus } from './types'
import './names'
import './keys'
import './lostFocus'
import './scroller'

const headingOf = (frame: HTMLElement) =>
  [...frame.querySelectorAll<HTMLElement>('h1, h2, [role=heading]')].find(isShown)

const enter = (place: HTMLElement) => {
  place.tabIndex = -1
  place.style.outline = 'none'
  place.focus({ preventScroll: true })
}

/** Begins at the heading, or at the frame until its heading has been loaded. */
const begin = (frame: HTMLElement) => {
  const heading = headingOf(frame)
  enter(heading ?? frame)
  if (heading) return
  const loading = new MutationObserver(() => {
    const isWaiting = document.activeElement === frame
    const loaded = isWaiting && headingOf(frame)
    if (loaded) enter(loaded)
    if (loaded || !isWaiting) loading.disconnect()
  })
  loading.observe(frame, { childList: true, subtree: true })
}

/** What was last used in each frame, those within it included. */
const usedIn = new WeakMap<Element, HTMLElement>()

const frameAround = (element: Element) => {
  let around = element.parentElement
  while (around && !usedIn.has(around)) around = around.parentElement
  return around
}

/** A button beside the tabs around a screen, such as the one that has opened a menu over both. */
const usedBeside = (frame: HTMLElement) => {
  const around = usedIn.has(frame) ? frameAround(frame) : null
  const used = around && usedIn.get(around)
  return used && frameAround(used) === around && !used.matches('[role=tab]') ? used : undefined
}

export const readerFocus: ReaderFocus = {
  watch: used => ({
    onFocus: ({ target, currentTarget }) => {
      usedIn.set(currentTarget as unknown as Element, target as unknown as HTMLElement)
      used(target)
    },
  }),
  move: (control, _heading, { current }) => {
    const frame = current as unknown as HTMLElement | null
    // A field may have asked for the keyboard, or a dialog lie over the screen.
    if (!frame || document.activeElement?.closest('input, textarea, [aria-modal=true]')) return
    const last = usedBeside(frame) ?? (control as HTMLElement | undefined)
    // A field would bring up the keyboard again.
    const isThere = last?.isConnected && isShown(last) && !last.matches('input, textarea')
    if (isThere) last.focus({ preventScroll: true })
    else begin(frame)
  },
  delay: 100,
}
