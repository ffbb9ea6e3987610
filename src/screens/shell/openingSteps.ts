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
