/** The back key of a phone, or the Back of a browser. */
export interface BackKey {
  /** Answers it in place of the navigation, until removed. Of several listeners the latest is asked. */
  listen(onBack: () => void): { remove: () => void }
  /** Tells a browser how many steps lead back in the app, and how to take one. A phone's navigation listens itself. */
  follow?(steps: number, goBack: () => void): void
}
