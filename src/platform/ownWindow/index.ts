import type { OpenTab, OpenWindow } from './types'

/** Phones show such pages inside the app. */
export const openWindow: OpenWindow | undefined = undefined
export const openTab: OpenTab | undefined = undefined
