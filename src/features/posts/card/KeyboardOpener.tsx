/** Phones hold the button down, or ask their screen reader. */
export const KeyboardOpener = (_: { onPress: () => void }) => null
