import { noRows, slice } from '../slice'

/** A section of the pages offered to a new member. */
export interface TopFollowCategory {
  id: string
  title: string
  categoryData: { id: string; name: string; img: { uri: string }; isSelected: boolean }[]
}

const initial = {
  topEndroseList: [] as TopFollowCategory[],

  // Kept for the names alone: nothing reads what follows.
  places: noRows as object[],
  // The results of the last requests; that of a failed sign-in is its text.
  signInSuccess: undefined as unknown,
  FbSignInSuccess: undefined as unknown,
  ForgotPasswordSuccess: undefined as unknown,
  signUpNormalSuccess: undefined as unknown,
}

export const AuthReducer = slice(initial, ({ set }) => ({
  SIGN_IN: set('places'),
  SIGN_IN_SUCCESS: set('signInSuccess'),
  SIGN_IN_FAILURE: set('signInSuccess'),
  FB_SIGN_IN_SUCCESS: set('FbSignInSuccess'),
  FORGOT_PASSWORD: set('ForgotPasswordSuccess'),
  SIGN_UP_NORMAL: set('signUpNormalSuccess'),
  TOP_ENDORSE_LIST: set('topEndroseList'),
  TOP_ENDORSE_LIST_UPDATE: set('topEndroseList'),
}))
