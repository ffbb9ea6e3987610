/**
 * The app's one road to the console. Callers name what happened and at most an error: never a body,
 * a header, a token or anything else that belongs to a user.
 */
export const log = (what: string, error?: unknown) => {
  if (process.env.NODE_ENV === 'test') return
  if (error === undefined) console.log(what)
  else console.log(what, error instanceof Error ? error.message : String(error))
}
