/** All that the app uses of the chat database's client, which is large: only `connection.ts` imports it, on demand. */
export * as app from 'firebase/app'
export * as auth from 'firebase/auth'
export * as database from 'firebase/database'
