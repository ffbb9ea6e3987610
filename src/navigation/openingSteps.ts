/** Something that happens once, and that others may wait for before or after. */
const step = () => {
  let happened = () => {}
  const reached = new Promise<void>(resolve => {
    happened = resolve
  })
  return { reached, happened }
}

/** The logo of the opening picture has come to rest. */
export const logoAtRest = step()
/** The app has drawn the screen that it starts with. */
export const firstScreenDrawn = step()
/** Nothing is left to wait for: the picture goes. */
export const openingDone = Promise.all([logoAtRest.reached, firstScreenDrawn.reached])

/** A post can be read, or there was time enough for one: what can wait starts now. */
export const firstPostSeen = step()
