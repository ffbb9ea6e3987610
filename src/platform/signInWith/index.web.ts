import { AuthRequest, ResponseType } from 'expo-auth-session'
import type { SignInWith } from './types'

export type { Provider } from './types'

/** The page that the provider leads back to. It passes its address on and closes. */
const page = 'signed-in.html'

let channel: BroadcastChannel | undefined

/** The address under which that page was opened. Who tries again no longer waits for the first try. */
const passedOn = () =>
  new Promise<string>(resolve => {
    channel?.close()
    channel = new BroadcastChannel('signed-in')
    channel.onmessage = ({ data }) => {
      channel?.close()
      resolve(data)
    }
  })

export const signInWith: SignInWith = async ({ clientId, authorize, scopes, params }) => {
  // A browser blocks windows that do not open with the tap itself.
  const popup = window.open('', 'signInWith', 'popup,width=480,height=680')
  if (!popup) throw new Error('The browser did not open the sign-in page')
  const request = new AuthRequest({
    clientId,
    scopes,
    redirectUri: `${window.location.origin}/${page}`,
    extraParams: params,
    responseType: ResponseType.Token,
    usePKCE: false,
  })
  popup.location.href = await request.makeAuthUrlAsync({ authorizationEndpoint: authorize })
  const answer = request.parseReturnUrl(await passedOn())
  if (answer.type === 'error') {
    if (answer.params.error === 'access_denied') return
    throw answer.error
  }
  return answer.type === 'success' ? answer.params.access_token : undefined
}
