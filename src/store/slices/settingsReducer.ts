/*
 * Holds the friend and endorsement counts, which one action replaces together.
 */
import { slice } from '../slice'

const initial = {
  friendCount: 0,
  endorseCount: 0,
}

export const settingsReducer = slice(initial, ({ set }) => ({
  GET_FRIEND_ENDORSE_COUNT: set({ friendCount: 'totalFriend', endorseCount: 'totalEndorsed' }),
}))
