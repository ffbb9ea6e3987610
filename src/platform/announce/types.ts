/** Says something to whoever reads the app by ear, without moving the focus. */
export type Announce = (text: string) => void
