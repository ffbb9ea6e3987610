interface SharedContent {
  title?: string
  message?: string
  url?: string
  /** Subject line, for shares by e-mail. */
  subject?: string
}

/** Offers something to the user's other apps. True once it has been handed on, false when the user thinks better of it. */
export type Share = (content: SharedContent) => Promise<boolean>
