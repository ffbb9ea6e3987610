import type { ReaderFocus } from './types'

const startOf = (frame: HTMLElement) =>
  [...frame.querySelectorAll<HTMLElement>('h1, h2, [role=heading]')].find(place => place.checkVisibility()) ??
  frame

export const readerFocus: ReaderFocus = {
  watch: used => ({ onFocus: ({ target }) => used(target) }),
  move: (control, _heading, { current }) => {
    const frame = current as unknown as HTMLElement | null
    // A field may have asked for the keyboard, or a dialog lie over the screen.
    if (!frame || document.activeElement?.closest('input, textarea, [aria-modal=true]')) return
    const last = control as HTMLElement | undefined
    // A field would bring up the keyboard again.
    const isThere = last?.isConnected && last.checkVisibility() && !last.matches('input, textarea')
    const place = isThere ? last : startOf(frame)
    if (!isThere) {
      place.tabIndex = -1
      place.style.outline = 'none'
    }
    place.focus({ preventScroll: true })
  },
  delay: 100,
}
