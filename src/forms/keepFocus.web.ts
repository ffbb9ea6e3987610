/** For fields: whoever has a keyboard types on after Enter. The one on a phone's screen closes with it. */
export const afterEnter = matchMedia('(pointer: fine)').matches ? { blurOnSubmit: false } : {}

/** For a button that sends what a field holds: the next words follow there. */
export const besideField = { onMouseDown: (event: MouseEvent) => event.preventDefault() }
