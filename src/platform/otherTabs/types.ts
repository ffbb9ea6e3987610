/** Other tabs of the browser, with the same device store. */
export interface OtherTabs {
  /** Hears when somebody has signed in or out there, until the function given back is called. */
  onOtherMember(listener: () => void): () => void
  /** Loads the app anew, for whoever is signed in now. Fails without a connection. */
  reload(): Promise<void>
  /** Does some work when no other tab is at what has the same name. */
  inTurn<Result>(name: string, work: () => Promise<Result>): Promise<Result>
  /** Tells the others that something kept on the device is done with. */
  tellDone(id: string): void
  onDone(listener: (id: string) => void): () => void
  /** What is kept on the device under a key, where another tab may have written last. */
  kept(key: string): string | null
}
