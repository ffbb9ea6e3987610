/** Whether somebody has the app before his eyes. */
export interface InUse {
  isNow: () => boolean
  /** Tells when that may have changed, until the returned function is called. */
  watch: (tell: () => void) => () => void
}
