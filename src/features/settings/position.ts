import { askForSettings } from '../../device/askPermission'
import { storeNoAccess, storePosition } from '../../device/storePosition'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { type Answer, request } from '../../network/request'
import { refreshSuggestions } from '../../network/searchAPI'
import { location } from '../../platform/location'
import type { Coordinates } from '../../platform/location/types'
import { permissions } from '../../platform/permissions'
import type { AppThunk } from '../../store/actions'
import type { ServerReply } from '../../types'
import { log } from '../../utils/log'
import { showDialog, showWorking, toast, toastError } from '../../utils/notices'

const unchanged: Answer = { outcome: 'refused', reply: {} as ServerReply }

/** Takes the member to be there from now on. The suggestions that are open follow. */
const moveTo = ({ latitude, longitude }: Coordinates, address?: string) =>
  request('updateServiceLocation', {
    via: 'basic',
    body: { loc: [longitude, latitude] },
    ok: () => {
      storePosition({ latitude, longitude }, address)
      toast(address === undefined ? Strings.locationUpdateSuccess : `${Strings.YourLocationIsTo} ${address}.`)
      return refreshSuggestions()
    },
  })

/** From now on the device tells where the member is. */
export const followDevice = (): AppThunk<Promise<Answer>> => async dispatch => {
  try {
    const status = await permissions.request('location')
    if (status === 'restricted') {
      storeNoAccess()
      showDialog({ text: Strings.locationOnYourDevie })
      return unchanged
    }
    if (status !== 'authorized') {
      askForSettings(Strings.settingsMsgLoc)
      return unchanged
    }
    return await dispatch(moveTo(await location.fix()))
  } catch (error) {
    log('The position could not be found', error)
    toastError((await location.isOn()) ? Strings.YourLocationDeterminedPleaseManually : Strings.PleaseOnGPS)
    return unchanged
  }
}

/** Lets the member choose a place. Done when the map has closed. */
export const choosePlace = (): AppThunk<Promise<Answer>> => dispatch =>
  new Promise(resolve => {
    let moved: Promise<Answer> | undefined
    NavigationService.navigateToStackAction('SetMyLocation', {
      onLocationUpdate: (address, latitude, longitude) => {
        // The map closes, and nothing else would show it.
        moved = showWorking(dispatch(moveTo({ latitude, longitude }, address)))
      },
      backAction: () => resolve(moved ?? unchanged),
    })
  })
