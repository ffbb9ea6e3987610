/** A browser starts the app only. */
export {}
