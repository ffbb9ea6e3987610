import { ApiEndpoints } from '../network/ApiEndpoints'
import { networkWithHeader } from '../network/networkManager'
import { device } from '../platform/device'
import { update } from '../platform/update'
import type { ServerReply } from '../types'
import { isPlatformIOS } from '../utils/layout'
import { log } from '../utils/log'

const partsOf = (version: unknown) =>
  String(version)
    .split('.')
    .map(part => Number.parseInt(part, 10) || 0)

/** Whether a version such as "1.9.2" is lower than another. */
export const isOlder = (version: unknown, other: unknown) => {
  const [a, b] = [partsOf(version), partsOf(other)]
  const differing = b.findIndex((part, i) => part !== (a[i] ?? 0))
  return differing >= 0 && (a[differing] ?? 0) < b[differing]
}

/** Tells whether this version must be updated before the app can be used on. Says nothing when the server does not know. */
export const isUpdateRequired = async (callback: (isRequired: boolean) => void) => {
  const { result, resultResponse } = await networkWithHeader(
    ApiEndpoints.getApplicationVersion,
    { os: isPlatformIOS ? 1 : 2 },
    'POST',
  )
  if (!result) return log('::==:: Error occured! :(', resultResponse)
  const { code, msg, response } = resultResponse as ServerReply
  if (code !== 200) return log(`::==:: Error from API! : ${msg}`)
  const isTooOld = response?.isForceUpdate === true && isOlder(device.appVersion, response.versionCode)
  callback(isTooOld && (await update.isThere()))
}
