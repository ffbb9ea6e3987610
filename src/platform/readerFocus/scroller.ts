/** What scrolls around a place in the page. */
const scrollerAround = (place: Element | null): Element | undefined => {
  for (let around = place; around; around = around.parentElement)
    if (around.scrollHeight > around.clientHeight && /auto|scroll/.test(getComputedStyle(around).overflowY))
      return around
}

/** What one reads, in the middle of the window. */
const scrollerInSight = () => scrollerAround(document.elementFromPoint(innerWidth / 2, innerHeight / 2))

/** How far each key goes in what scrolls. */
const steps: Record<string, (scroller: Element) => number> = {
  ArrowDown: () => 40,
  ArrowUp: () => -40,
  ' ': ({ clientHeight }) => clientHeight * 0.9,
  PageDown: ({ clientHeight }) => clientHeight * 0.9,
  PageUp: ({ clientHeight }) => clientHeight * -0.9,
  End: ({ scrollHeight }) => scrollHeight,
  Home: ({ scrollHeight }) => -scrollHeight,
}

/** A browser scrolls around the focus only, and that may stand at a heading above the list. */
export const scrollBeside = (key: string, control: Element) => {
  const isUsed = control.matches('input, textarea, button, a, iframe, [role]:not([role=heading])')
  const scroller = isUsed || scrollerAround(control) ? undefined : scrollerInSight()
  const step = scroller && steps[key]
  step && scroller.scrollBy({ top: step(scroller) })
  return !!step
}

// In a wide window there is nothing but the ground beside the app.
document.addEventListener(
  'wheel',
  ({ target, deltaY, ctrlKey }) => {
    if (!ctrlKey && !scrollerAround(target as Element)) scrollerInSight()?.scrollBy({ top: deltaY })
  },
  { passive: true },
)
