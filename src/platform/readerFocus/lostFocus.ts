import { isShown, reachable } from './reachable'

/** Longer than a screen or a dialog needs to take the focus for itself, in milliseconds. */
const rest = 200

/** Where somebody was last who goes by keyboard or screen reader, and what stood before it. */
let place:
  | {
      control: HTMLElement
      before: HTMLElement[]
      /** The list around it, and the place of its row there. */
      list?: Element | null
      row?: string
    }
  | undefined
/** What lies over the page and has the focus now. */
let dialog: Element | null = null

document.addEventListener('focusin', ({ target }) => {
  const control = target as HTMLElement
  dialog = control.closest('[aria-modal=true]')
  if (dialog) return
  // A field would bring up the keyboard of a phone.
  const isKept = control.matches(':focus-visible:not(input, textarea)')
  const all = isKept ? reachable() : []
  const row = control.closest<HTMLElement>('[data-place]')
  const before = all.slice(0, all.indexOf(control))
  place = isKept ? { control, before, list: row?.parentElement, row: row?.dataset.place } : undefined
})

// Whoever goes on with a mouse or a finger needs none, and it would break off a swipe.
document.addEventListener('pointerdown', () => {
  place = undefined
})

const isThere = (control: HTMLElement) => control.isConnected && isShown(control)

/** The control itself, or what has moved up to where it stood. */
const nearest = ({ control, before, list, row }: NonNullable<typeof place>) => {
  if (isThere(control)) return control
  // Its screen has gone with it, and the next one leads to its own.
  if (control.matches('h1, h2, [role=heading]')) return undefined
  const last = before.findLast(isThere)
  // A list shows other rows in the elements of those that are gone: what stood before may be anywhere by now.
  const next = list?.querySelector(`:scope > [data-place="${row}"]`)
  const inRow = next ? reachable(next) : []
  const all = inRow.length ? inRow : reachable()
  return all[last ? all.indexOf(last) + 1 : 0] ?? last
}

const isLost = () =>
  !!place &&
  document.activeElement === document.body &&
  !(dialog ?? place.control).isConnected &&
  !document.querySelector('[aria-modal=true]')

// What is taken away takes the focus with it: a row that is deleted, or a dialog that had asked for it.
new MutationObserver(() => {
  if (isLost()) setTimeout(() => isLost() && place && nearest(place)?.focus({ preventScroll: true }), rest)
}).observe(document.body, { childList: true, subtree: true })
