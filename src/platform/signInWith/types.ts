/** A site whose accounts can sign in here. */
export interface Provider {
  clientId: string
  /** Its sign-in page. */
  authorize: string
  /** Where phones change the page's code for a token. Without it, the page gives the token itself. */
  token?: string
  scopes: string[]
  /** Further parameters of the page. */
  params?: Record<string, string>
  /** The address that brings the user of a phone back into the app. */
  redirect: string
}

/** Lets the user sign in with the provider. Gives the access token, or nothing when the user turned back. */
export type SignInWith = (provider: Provider) => Promise<string | undefined>
