import { AuthRequest, ResponseType } from 'expo-auth-session'
import { visitPage } from '../outsidePage'
import type { SignInWith } from './types'

export const signInWith: SignInWith = async ({ clientId, authorize, scopes, params, redirect }) => {
  let request: AuthRequest | undefined
  const address = await visitPage(redirectUri => {
    request = new AuthRequest({
      clientId,
      scopes,
      redirectUri,
      extraParams: params,
      responseType: ResponseType.Token,
      usePKCE: false,
    })
    return request.makeAuthUrlAsync({ authorizationEndpoint: authorize })
  }, redirect)
  const answer = address && request?.parseReturnUrl(address)
  if (!answer) return
  if (answer.type === 'error') {
    if (answer.params.error === 'access_denied') return
    throw answer.error
  }
  return answer.type === 'success' ? answer.params.access_token : undefined
}
