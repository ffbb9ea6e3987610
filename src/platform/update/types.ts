export interface Update {
  /** Whether a newer version is to be had. */
  isThere: () => Promise<boolean>
  /** Leads to it. */
  open: () => Promise<void>
}
