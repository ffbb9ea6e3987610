import { useEffect, useRef } from 'react'
import { knownPlace, placeFrom } from '../../device/mapPlaces'
import { resolvePosition } from '../../device/position'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import type { Coordinates } from '../../platform/location/types'
import { permissions } from '../../platform/permissions'
import { log } from '../../utils/log'
import { showDialog } from '../../utils/notices'
import { LocationPicker } from './LocationPicker'
import { placeCalled } from './typedAddress'

/** Where the device is, else what the session knows. */
const here = async (): Promise<Coordinates | undefined> => {
  await resolvePosition()
  return knownPlace()
}

/** Finds the address that a form asks for. */
export const AddAddress = ({ navigation, route }: ScreenProps<'AddAddress'>) => {
  const { locationFun, address, latitude, longitude } = route.params
  const locate = async () => {
    // The form may hold it without its place.
    if (address)
      return placeCalled(address).catch(error => {
        log('The place of an address could not be found', error)
        return undefined
      })
    const status = await permissions.request('location').catch(error => {
      log('The location permission could not be asked for', error)
    })
    if (status === 'restricted') showDialog({ text: Strings.locationOnYourDevie })
    return here()
  }
  return (
    <LocationPicker
      title={Strings.selectAddress}
      button={Strings.selectAddress}
      start={placeFrom(latitude, longitude)}
      address={address}
      locate={locate}
      onTake={(...place) => {
        locationFun?.(...place)
        navigation.goBack()
      }}
    />
  )
}

/** Lets the user choose where the app takes him to be. */
export const SetMyLocation = ({ navigation, route }: ScreenProps<'SetMyLocation'>) => {
  const { onLocationUpdate, backAction, isFromSwitch } = route.params
  const isSaved = useRef(false)
  // However the picker is left.
  useEffect(
    () => navigation.addListener('beforeRemove', () => backAction?.(isSaved.current, isFromSwitch)),
    [navigation, backAction, isFromSwitch],
  )
  return (
    <LocationPicker
      title={Strings.setMyLocationTo}
      button={Strings.SUBMIT}
      locate={here}
      onTake={(...place) => {
        isSaved.current = true
        onLocationUpdate?.(...place)
        navigation.goBack()
      }}
    />
  )
}
