const placeOf = (row: Element) => Number((row as HTMLElement).dataset.place)

/** Where each row stood last. */
const places = new WeakMap<Element, number>()

/** Rows in order, from the last of them back. */
interface Run {
  row: Element
  before?: Run
  weight: number
}
const heavier = (one: Run | undefined, other: Run) => (one && one.weight >= other.weight ? one : other)

/** Most of the rows that stand in order already, and above all those that are where they were. */
const steady = (rows: Element[]) => {
  const runs: Run[] = []
  for (const row of rows) {
    const before = runs
      .filter(run => placeOf(run.row) < placeOf(row))
      .reduce<Run | undefined>(heavier, undefined)
    const own = places.get(row) === placeOf(row) ? rows.length : 1
    runs.push({ row, before, weight: own + (before?.weight ?? 0) })
  }
  const found = new Set<Element>()
  for (let run = runs.reduce<Run | undefined>(heavier, undefined); run; run = run.before) found.add(run.row)
  return found
}

/**
 * A list draws the next row in the place of one that is out of sight. Readers and the Tab key follow the page, so that
 * row moves to where it is seen. The others stay: a player that moves in the page starts over.
 */
export const putInOrder = (frame: Element) => {
  const rows = [...frame.children]
  const staying = steady(rows)
  const focused = document.activeElement as HTMLElement | null
  let next: Element | null = null
  for (const row of rows.sort((one, other) => placeOf(other) - placeOf(one))) {
    if (!staying.has(row)) frame.insertBefore(row, next)
    places.set(row, placeOf(row))
    next = row
  }
  // What moves loses the focus, and the keys that scroll would do nothing.
  if (focused !== document.activeElement) focused?.focus({ preventScroll: true })
}

/** Lists whose rows have taken over each other's places. */
const changed = new Set<Element>()
let timer: ReturnType<typeof setTimeout> | undefined
const orderNow = () => {
  clearTimeout(timer)
  for (const frame of changed) putInOrder(frame)
  changed.clear()
}
// Whoever goes by keyboard finds them in order with the first key.
document.addEventListener('keydown', orderNow, true)

/** A row that moves is laid out anew, which a scrolling list has no time for: it does so when it rests. */
export const orderSoon = (frame: Element) => {
  changed.add(frame)
  clearTimeout(timer)
  timer = setTimeout(orderNow, 150)
}
