/**
 * Opens a page of another site that leads back to the app by an address, and gives that address; nothing when the
 * user closes the page. `addressFor` is told where to lead back to: on a phone that is `back`.
 */
export type VisitPage = (
  addressFor: (back: string) => string | Promise<string>,
  back: string,
) => Promise<string | undefined>
