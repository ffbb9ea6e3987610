type Hear = (event: { nativeEvent: { layout: { width: number; height: number } } }) => void

/** The size of a row may arrive after the list has lost that row, and would then end the app. */
export const tellSize = (hear: Hear | undefined, width: number, height: number) => {
  try {
    hear?.({ nativeEvent: { layout: { width, height } } })
  } catch (error) {
    if (!/not enough layouts/.test(String(error))) throw error
  }
}
export type HearSize = Hear
