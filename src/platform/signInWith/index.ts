import { AuthRequest, exchangeCodeAsync, ResponseType } from 'expo-auth-session'
import type { SignInWith } from './types'

export const signInWith: SignInWith = async ({
  clientId,
  authorize,
  token,
  scopes,
  params,
  redirect: redirectUri,
}) => {
  const request = new AuthRequest({
    clientId,
    scopes,
    redirectUri,
    extraParams: params,
    responseType: token ? ResponseType.Code : ResponseType.Token,
    usePKCE: !!token,
  })
  // The user chooses an account every time: iOS leaves out the browser's cookies, on Android `params` ask for it.
  const answer = await request.promptAsync(
    { authorizationEndpoint: authorize },
    { preferEphemeralSession: true },
  )
  if (answer.type === 'error' && answer.params.error !== 'access_denied') throw answer.error
  if (answer.type !== 'success') return
  if (!token) return answer.params.access_token
  const { accessToken } = await exchangeCodeAsync(
    {
      clientId,
      redirectUri,
      code: answer.params.code,
      extraParams: { code_verifier: request.codeVerifier ?? '' },
    },
    { tokenEndpoint: token },
  )
  return accessToken
}
