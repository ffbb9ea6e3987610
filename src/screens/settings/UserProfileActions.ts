import { creator } from '../../store/actions'

/** Names the user whose profile the profile screens show. */
export const selectUser = creator<string>('SELECT_USER')
