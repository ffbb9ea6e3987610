export const isSeen = (element: Element) => {
  const { top, bottom } = element.getBoundingClientRect()
  return bottom > 0 && top < innerHeight
}

/** The row of a list in the middle of the window, where one reads. */
export const rowBeingRead = () =>
  document.elementFromPoint(innerWidth / 2, innerHeight / 2)?.closest<HTMLElement>('[data-place]') ??
  undefined

/** Goes to a row: to the post or comment in it, where there is one. */
export const enterRow = (row: HTMLElement) => {
  const place = row.querySelector<HTMLElement>('[role=article]') ?? row
  place.tabIndex = -1
  place.focus({ preventScroll: true })
  return place
}
