export interface Update {
  /** Whether a newer version is to be had. */
  isThere: () => Promise<boolean>
  /** Leads to it. */
  open: () => Promise<void>
  /** Starts the app anew where its host has replaced the files that it is still going to need. */
  follow: () => Promise<boolean>
}
