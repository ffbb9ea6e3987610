/** Runs in the page: controls in a screen that nobody can tell apart by ear, or hit with a finger. */
export const controlFaults = (key: string) => {
  const frame = [...document.querySelectorAll(`[data-testid="screen-${key}"]`)].at(-1)
  const controls = frame?.querySelectorAll<HTMLInputElement>(
    'button, input, textarea, a, [role=button], [role=link], [role=tab], [role=checkbox], [role=radio], [role=switch], [tabindex="0"]',
  )
  const faults = [...(controls ?? [])].flatMap(control => {
    // Parts that stand out take taps, too.
    const parts = getComputedStyle(control).overflow === 'hidden' ? [] : control.children
    const boxes = [control, ...parts].map(part => part.getBoundingClientRect())
    const [{ width, height }] = boxes
    if (!width || !height || !control.checkVisibility()) return []
    const named = [control, ...control.querySelectorAll('[aria-label], [alt]')]
    const name =
      named.map(part => part.getAttribute('aria-label') || part.getAttribute('alt')).find(Boolean) ||
      // An icon is a letter, too, that no one can read.
      control.textContent.match(/.*[\p{L}\p{N}].*/u)?.[0] ||
      control.labels?.[0]?.textContent
    if (!name) return [`has a control without a name: ${control.outerHTML.slice(0, 300)}`]
    if (!control.matches('button, input, textarea, a, [role]'))
      return [`has a control without a role: ${name}`]
    // Links within a text are as high as its lines, and the line around a field takes its taps.
    if (control.matches('input, textarea, [dir=auto], [role=application] *')) return []
    const { display, pointerEvents } = getComputedStyle(control)
    if (display === 'inline' || pointerEvents === 'none') return []
    const wide = Math.max(...boxes.map(box => box.right)) - Math.min(...boxes.map(box => box.left))
    const high = Math.max(...boxes.map(box => box.bottom)) - Math.min(...boxes.map(box => box.top))
    const isSmall = Math.min(wide, high) < 43.5
    return isSmall ? [`has a small control, ${Math.round(wide)} x ${Math.round(high)}: ${name}`] : []
  })
  return [...new Set(faults)]
}
