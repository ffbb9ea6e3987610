import type { Announce } from './types'

let region: HTMLElement | undefined

const open = () => {
  const made = document.createElement('div')
  made.setAttribute('aria-live', 'polite')
  made.style.cssText = 'position:fixed;top:0;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)'
  return document.body.appendChild(made)
}

/** Readers tell only what changes in a region that they know: each text comes a moment later, on a line of its own. */
export const announce: Announce = text => {
  region ??= open()
  const line = document.createElement('p')
  line.textContent = text
  setTimeout(() => region?.append(line), 100)
  setTimeout(() => line.remove(), 5000)
}
