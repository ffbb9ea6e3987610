/** A page of the web as its server gives it. */
interface WebPageSource {
  contentType: string
  /** Empty for what is no text. */
  text: string
}
export type ReadPage = (address: string) => Promise<WebPageSource>
