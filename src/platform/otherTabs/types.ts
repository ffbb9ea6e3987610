/** Other tabs of the browser, with the same device store. */
export interface OtherTabs {
  /** Hears when somebody has signed in or out there, until the function given back is called. */
  onOtherMember(listener: () => void): () => void
  /** Loads the app anew, for whoever is signed in now. Fails without a connection. */
  reload(): Promise<void>
}
