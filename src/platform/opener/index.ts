import { Linking, Platform } from 'react-native'

/** What another app may be handed: addresses come from users and pages as well as from us. */
const allowed = /^(https?|tel|mailto|sms|geo|maps):/i

/** Opens an address in the app that the system keeps for it. Fails when there is none. */
export const openOutside = async (address: string) => {
  if (!allowed.test(address)) throw new Error('Addresses of this kind are not opened')
  // In a browser, a mail would leave an empty tab behind.
  if (Platform.OS === 'web' && /^mailto:/i.test(address)) window.location.href = address
  else await Linking.openURL(address)
}
