import { getRandomBytes } from 'expo-crypto'
import { useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppColors } from '../../../components/AppColors'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { HeardTitle } from '../../../components/screen/HeardTitle'
import { mostInBars, text } from '../../../components/textStyles'
import { Lost } from '../../../lists/paging/Lost'
import { Strings } from '../../../localization/Strings'
import { withQuery } from '../../../network/query'
import { WebView } from '../../../platform/WebView'
import { settings } from '../../../utils/settings'

interface Props {
  /** What the token shall allow. */
  scope?: string
  onToken: (token: string) => void
  /** The user turned back. */
  onLeave: () => void
}

const sameAddress = (one: string, other: string) => new URL(one).href === new URL(other).href

/** Instagram's own sign-in page. Only the address that it was told to come back to brings a token. */
export function InstagramSignIn({ scope, onToken, onLeave }: Props) {
  const { authorize, clientId, redirect, home } = settings.instagram
  const { top } = useSafeAreaInsets()
  const [state] = useState(() => getRandomBytes(16).join(''))
  const isDone = useRef(false)

  const hear = (address: string) => {
    const [page, told = ''] = address.split(/[?#](.*)/s)
    const isBack = sameAddress(page, redirect)
    if (isDone.current || !(isBack || sameAddress(address, home))) return
    isDone.current = true
    const values = new URLSearchParams(told)
    const token = isBack && values.get('state') === state && values.get('access_token')
    if (token) onToken(token)
    else onLeave()
  }

  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <HeardTitle title={Strings.signIn} />
      <WebView
        fresh
        url={withQuery(authorize, {
          client_id: clientId,
          redirect_uri: redirect,
          response_type: 'token',
          scope,
          state,
        })}
        onNavigate={hear}
        lost={retry => <Lost alone retry={retry} />}
      />
      <PlatformTouchable onPress={onLeave} style={[styles.close, { top: top + 5 }]}>
        <Text maxFontSizeMultiplier={mostInBars} style={styles.closeText}>
          {Strings.close.toUpperCase()}
        </Text>
      </PlatformTouchable>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColors.white },
  close: {
    position: 'absolute',
    right: 5,
    minWidth: 70,
    height: 70,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 35,
    backgroundColor: AppColors.white,
    boxShadow: '0 2px 10px rgba(0,0,0,0.15)',
  },
  closeText: { ...text.barButton, color: AppColors.appTheme },
})
