export interface Update {
  /** Whether a newer version is to be had. */
  isThere: () => Promise<boolean>
  /** Leads to it. */
  open: () => Promise<void>
  /** Brings a file of its own. Where a newer release has taken it from the host, the app starts anew with that. */
  bring: <File>(load: () => Promise<File>) => Promise<File>
}
