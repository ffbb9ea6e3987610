import { creator } from '../../store/actions'

declare module '../../store/Payloads' {
  interface Payloads {
    SELECT_USER: string
  }
}

/** Names the user whose profile the profile screens show. */
export const selectUser = creator('SELECT_USER')
