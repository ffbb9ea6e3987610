/** Only a browser takes the focus from a field by itself. */
export const afterEnter = {}
export const besideField = {}
