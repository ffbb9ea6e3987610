import { Strings } from '../localization/Strings'
import { connectivity } from '../platform/connectivity'
import { AppEventBus } from '../utils/AppEventBus'
import { log } from '../utils/log'
import { showDialog } from '../utils/notices'

declare module '../utils/AppEventBus' {
  interface AppEvents {
    /** The connection is back. */
    cameOnline: undefined
  }
}

/** Not known until the app's root has heard of the connection for the first time. */
let known: boolean | undefined

export const setConnectivityStatus = (isOnline: boolean) => {
  const isBack = isOnline && known === false
  known = isOnline
  log(`~~~~~ CONNECTIVITY STATUS NOW ~~~~~ : ${isOnline}`)
  if (isBack) AppEventBus.emit('cameOnline')
}
export const getConnectivityStatus = () => !!known

const sayOffline = () => showDialog({ text: Strings.offlineMessage })

/** Runs an action when the device is online and `offline` otherwise; `tag` names the caller in the log. */
export const doIfOnline = async (action: () => void, offline: () => void = sayOffline, tag = '') => {
  const decide = (isOnline: boolean) => {
    log(`~=.. Connectivity ${isOnline ? '' : 'not '}found! ..~= ${tag}`)
    if (isOnline) action()
    else offline()
  }
  if (known !== undefined) return decide(known)
  let isConnected: boolean
  try {
    isConnected = await connectivity.isConnected()
  } catch (error) {
    return log('Connectivity could not be asked for', error)
  }
  decide(isConnected)
}
