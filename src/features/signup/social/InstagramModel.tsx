import type { ScreenProps } from '../../../navigation/ScreenProps'
import { InstagramSignIn } from './InstagramSignIn'

export function InstagramModel({ navigation, route }: ScreenProps<'InstagramModel'>) {
  return (
    <InstagramSignIn
      onToken={token => {
        route.params.loginSuccess?.(token)
        navigation.goBack()
      }}
      onLeave={() => navigation.goBack()}
    />
  )
}
