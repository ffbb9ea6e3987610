import AsyncStorage from '@react-native-async-storage/async-storage'
import type { Coordinates } from '../platform/location/types'
import { AppSingleToken } from '../session/AppSingleToken'
import { AsyncStoreKeys } from '../utils/AppConstants'
import { AppEventBus } from '../utils/AppEventBus'
import { log } from '../utils/log'

declare module '../utils/AppEventBus' {
  interface AppEvents {
    /** The member is somewhere else: what is near has to be asked for anew. */
    positionChanged: undefined
  }
}

const store = (pairs: [string, string][]) =>
  AsyncStorage.multiSet(pairs).catch(error => log('The position could not be stored', error))

/** Keeps the member's position, from the device or with the address that was typed, for this run and the next. */
export const storePosition = ({ latitude, longitude }: Coordinates, address?: string) => {
  const kind = address === undefined ? 'gps' : 'manually'
  AppSingleToken.updateLocation(latitude, longitude)
  AppSingleToken.updateLocationProvidedType(kind)
  AppSingleToken.updateAddress(address ?? '')
  store([
    [AsyncStoreKeys.userLocationGrant, String(AppSingleToken._id)],
    [AsyncStoreKeys.userLat, String(latitude)],
    [AsyncStoreKeys.userLng, String(longitude)],
    [AsyncStoreKeys.locationType, kind],
    [AsyncStoreKeys.address, address ?? ''],
  ])
  AppEventBus.emit('positionChanged')
}

/** The device lets no app know where it is. */
export const storeNoAccess = () => store([[AsyncStoreKeys.userLocationGrant, '0']])
