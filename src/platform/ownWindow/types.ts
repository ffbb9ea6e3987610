/**
 * Opens a page of another site in a window of its own, and tells its address whenever that lies on the app's own
 * server again. Gives what closes the window, or nothing when the browser did not open it.
 */
export type OpenWindow = (url: string, onAddress: (address: string) => void) => (() => void) | undefined

/** Opens a page in a tab of its own, which only a tap may do. Tells whether it did. */
export type OpenTab = (url: string) => boolean
