/** Icons are letters, too, which nobody can read. */
const icons = /\p{Co}/gu

const wordsOf = (element?: Element | null) =>
  (element?.getAttribute('aria-label') ?? element?.textContent)?.replace(icons, '').trim()

// Readers hear what has opened: its heading, or else the button that they pressed.
document.addEventListener('focusin', ({ target, relatedTarget }) => {
  const dialog = (target as Element).closest('[aria-modal=true]')
  if (!dialog || dialog.hasAttribute('aria-label') || dialog.contains(relatedTarget as Node | null)) return
  const name =
    wordsOf(dialog.querySelector('h1, h2, [role=heading]')) || wordsOf(relatedTarget as Element | null)
  if (name) dialog.setAttribute('aria-label', name)
})
