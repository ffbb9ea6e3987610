import type { BackKey } from './types'

const listeners: (() => void)[] = []
let steps = 0
let goBack = () => {}

/** The browser's history has an entry for each step back in the app, and one for what lies over the screen. */
const held = () => Number(history.state?.step ?? 0)
let place = held()
const hold = () => {
  while (held() <= steps) history.pushState({ step: held() + 1 }, '')
  place = held()
}
// Browsers pass over entries that were made before anybody touched the page.
window.addEventListener('click', hold, true)

window.addEventListener('popstate', () => {
  const isForward = held() > place
  place = held()
  if (isForward) return
  // Modals close with this key.
  if (document.querySelector('[role=dialog]'))
    document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }))
  else if (listeners.length) listeners.at(-1)?.()
  else if (steps) goBack()
  // Entries of cards that have closed since lead on, out of the app.
  else return history.back()
  // The card may have stayed.
  setTimeout(hold, 500)
})

export const backKey: BackKey = {
  listen(onBack) {
    listeners.push(onBack)
    return { remove: () => void listeners.splice(listeners.indexOf(onBack), 1) }
  },
  follow(wanted, back) {
    steps = wanted
    goBack = back
    if (steps) hold()
  },
}
