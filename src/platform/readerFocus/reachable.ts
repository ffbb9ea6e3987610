const controls = 'a[href], button, input, textarea, iframe, [tabindex="0"]'

/** Not every browser has `checkVisibility`. */
export const isShown = (control: Element) => control.getClientRects().length > 0

/** What the Tab key reaches in a part of the page, in its order. */
export const reachable = (within: ParentNode = document) =>
  [...within.querySelectorAll<HTMLElement>(controls)].filter(
    control => isShown(control) && !control.matches('[inert] *, [tabindex="-1"]'),
  )
