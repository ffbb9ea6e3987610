let hasJustSignedIn = false

/** Whether the user came to the landing page from the sign-in. */
export const setUserLoginFrom = (isSignIn: boolean) => {
  hasJustSignedIn = isSignIn
}
export const getUserLoginFrom = () => hasJustSignedIn
