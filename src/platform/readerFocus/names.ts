/** Icons are letters, too, which nobody can read. */
const icons = /\p{Co}/gu

const wordsOf = (element?: Element | null) =>
  (element?.getAttribute('aria-label') ?? element?.textContent)?.replace(icons, '').trim()

const headingIn = (place: Element) => place.querySelector('h1, h2, [role=heading]')

/** The nearest heading above a place. */
const headingOver = (place: Element) => {
  let around = place.parentElement
  while (around && !headingIn(around)) around = around.parentElement
  return around && headingIn(around)
}

// Readers hear what has opened: its heading, or else the button that they pressed.
document.addEventListener('focusin', ({ target, relatedTarget }) => {
  const place = target as Element
  // A list without a control in it takes the focus itself, and readers would hear all that it holds.
  if (!place.matches('[role], [aria-label], [tabindex], a, button, input, textarea, iframe')) {
    place.setAttribute('role', 'group')
    place.setAttribute('aria-label', wordsOf(headingOver(place)) ?? '')
  }
  const dialog = place.closest('[aria-modal=true]')
  if (!dialog || dialog.hasAttribute('aria-label') || dialog.contains(relatedTarget as Node | null)) return
  const name = wordsOf(headingIn(dialog)) || wordsOf(relatedTarget as Element | null)
  if (name) dialog.setAttribute('aria-label', name)
})
