/**
 * Opens a page of another site that leads back to the app by an address, and gives that address; nothing when the
 * user closes the page. `addressFor` is told where to lead back to: on a phone that is `back`. A `fresh` visit knows no
 * sign-in of before, where that can be had.
 */
export type VisitPage = (
  addressFor: (back: string) => string | Promise<string>,
  back: string,
  fresh?: boolean,
) => Promise<string | undefined>

/** The browser let no window open. */
export class WindowBlocked extends Error {}
