import { reachable } from './reachable'
import { enterRow, isSeen, rowBeingRead } from './rows'
import { scrollBeside } from './scroller'

/** A control that is none of the browser's own: those know their keys. */
const roleOf = (control: Element) =>
  control.matches('input, button, a') ? null : control.getAttribute('role')

/** What the space bar presses beside buttons. */
const pressed = ['checkbox', 'radio', 'switch', 'tab']

const press = (control: HTMLElement) => {
  if (!pressed.includes(roleOf(control) ?? '')) return false
  control.click()
  return true
}

// Browsers press their own links alone. Buttons of React Native keep this key to themselves.
document.addEventListener(
  'keydown',
  ({ key, repeat, target }) => {
    const control = target as HTMLElement
    if (key === 'Enter' && !repeat && roleOf(control) === 'link') control.click()
  },
  { capture: true },
)

/** A browser leaves what is partly in sight where it is, be it for a hair. */
const bringInSight = (control: Element) => control.scrollIntoView({ block: 'nearest', inline: 'nearest' })

/** Goes to the next choice of the same group. The last one leads to the first. */
const choice = (step: number, roles: string[]) => (control: HTMLElement) => {
  const role = roleOf(control)
  if (!role || !roles.includes(role)) return false
  const all = [
    ...(control.closest('[role=radiogroup], [role=tablist]')?.querySelectorAll(`[role=${role}]`) ?? []),
  ]
  const next = all.at((all.indexOf(control) + step) % all.length) as HTMLElement | undefined
  if (!next) return false
  next.focus()
  bringInSight(next)
  return true
}

/** The row of a list of posts or comments, which have many controls each. */
const rowOf = (control?: Element) => {
  const row = control?.closest<HTMLElement>('[data-place]')
  return row?.parentElement?.querySelector('[role=article]') ? row : undefined
}

/** From the focus on, or from what is being read when that has scrolled away or stands above the list. */
const row = (step: 'nextElementSibling' | 'previousElementSibling') => (control: HTMLElement) => {
  const focused = rowOf(control)
  const next = (focused && isSeen(focused) ? focused : rowOf(rowBeingRead()))?.[step]
  if (!next) return false
  enterRow(next as HTMLElement).scrollIntoView({ block: 'start' })
  return true
}

/** What the Tab key reaches next, after a place or before it. */
const nextTo = (place: Element, isAfter: boolean) => {
  const side = isAfter ? Node.DOCUMENT_POSITION_FOLLOWING : Node.DOCUMENT_POSITION_PRECEDING
  const beside = reachable().filter(
    other => !place.contains(other) && place.compareDocumentPosition(other) & side,
  )
  return beside.at(isAfter ? 0 : -1)
}

/** Leaves such a list, which may have no end. */
const outside = (isAfter: boolean) => (control: HTMLElement) => {
  const list = rowOf(control)?.parentElement
  const next = list && nextTo(list, isAfter)
  next?.focus()
  return !!next
}

const placeOf = (row: HTMLElement) => Number(row.dataset.place)

/** Whether the row beside this one is still on its way: lists draw late, and load as one goes on. */
const isComing = (row: HTMLElement, step: number) => {
  const list = row.parentElement as HTMLElement
  const drawn = [...list.querySelectorAll<HTMLElement>(':scope > [data-place]')]
  const next = placeOf(row) + step
  if (drawn.some(other => placeOf(other) === next)) return false
  if (step < 0) return next >= 0
  const end = Math.max(...drawn.map(other => other.getBoundingClientRect().bottom))
  return (
    drawn.some(other => placeOf(other) > next) ||
    list.getBoundingClientRect().bottom > end + 10 ||
    !!list.nextElementSibling?.querySelector('[role=progressbar]')
  )
}

/** Keeps the Tab key in its list until the next row is there: it would leave the list, or pass over rows. */
const waits = (step: number, control: HTMLElement) => {
  const row = control.closest<HTMLElement>('[data-place]')
  const isAtEdge = row && isSeen(row) && reachable(row).at(step > 0 ? -1 : 0) === control
  if (!isAtEdge || !isComing(row, step)) return false
  bringInSight(control)
  return true
}

/** Comes into a list, or goes on in it, at what is being read: rows stay there that have scrolled far away. */
const enters = (isAfter: boolean, control: HTMLElement) => {
  const read = rowBeingRead()
  const list = read?.parentElement
  const next = list?.contains(control) ? control : nextTo(control, isAfter)
  const row = next?.closest('[data-place]')
  if (!read || !row || isSeen(row) || row.parentElement !== list) return false
  const place = reachable(read).at(isAfter ? 0 : -1) ?? enterRow(read)
  place.focus()
  return true
}

const keys: Record<string, (control: HTMLElement) => boolean> = {
  ' ': press,
  ArrowRight: choice(1, ['radio', 'tab']),
  ArrowLeft: choice(-1, ['radio', 'tab']),
  ArrowDown: choice(1, ['radio']),
  ArrowUp: choice(-1, ['radio']),
  PageDown: row('nextElementSibling'),
  PageUp: row('previousElementSibling'),
  'Control+End': outside(true),
  'Control+Home': outside(false),
}

// Whoever goes by keyboard or screen reader expects them of these roles.
document.addEventListener('keydown', event => {
  const control = event.target as HTMLElement
  if (event.defaultPrevented || event.altKey || event.metaKey) return
  if (control.matches('input, textarea')) return
  const isDone =
    event.key === 'Tab'
      ? waits(event.shiftKey ? -1 : 1, control) || enters(!event.shiftKey, control)
      : !event.repeat && keys[`${event.ctrlKey ? 'Control+' : ''}${event.key}`]?.(control)
  if (isDone || (!event.ctrlKey && scrollBeside(event.key, control))) event.preventDefault()
})

document.addEventListener('keyup', ({ key, target }) => {
  if (key === 'Tab') bringInSight(target as Element)
})
