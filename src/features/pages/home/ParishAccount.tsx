import AsyncStorage from '@react-native-async-storage/async-storage'
import { useEffect } from 'react'
import { askPermission } from '../../../device/askPermission'
import { storeNoAccess } from '../../../device/storePosition'
import { updateFirebaseToken } from '../../../device/updateFirebaseToken'
import { useAppLinks } from '../../../device/useAppLinks'
import { Strings } from '../../../localization/Strings'
import { openLink } from '../../../navigation/openLink'
import { location } from '../../../platform/location'
import { permissions } from '../../../platform/permissions'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { useAppDispatch } from '../../../store/AppStore'
import { AsyncStoreKeys } from '../../../utils/AppConstants'
import { log } from '../../../utils/log'
import { toast } from '../../../utils/notices'
import { useKeptMessages } from '../../chat/room/useKeptMessages'
import { useUnsentPosts } from '../../posts/unsentPosts'
import { renewAccount } from '../../settings/AccountActions'

/** Finds out where the parish is, unless somebody chose the place by hand. Whoever forbids it is asked once. */
const updatePosition = async () => {
  try {
    const held = await AsyncStorage.multiGet([AsyncStoreKeys.locationType, AsyncStoreKeys.userLocationGrant])
    const [kind, grant] = held.map(([, value]) => value)
    if (kind === 'manually') return
    const isAllowed =
      grant === '0'
        ? (await permissions.status('location')) === 'authorized'
        : await askPermission('location', Strings.settingsMsgLoc)
    if (!isAllowed) return storeNoAccess()
    const { latitude, longitude } = await location.fix()
    AppSingleToken.updateLocation(latitude, longitude, '')
  } catch (error) {
    log('The position of the parish could not be found', error)
    toast(Strings.EnableLocationToContinue)
  }
}

/** For a parish's own account its page is home: the work of a member's home goes on here. */
export const ParishAccount = () => {
  const dispatch = useAppDispatch()
  useAppLinks(openLink)
  useKeptMessages()
  useUnsentPosts()
  useEffect(() => {
    // Its page alone does not tell that the session is over: it is there for visitors, too.
    dispatch(renewAccount())
    dispatch(updateFirebaseToken())
    updatePosition()
  }, [dispatch])
  return null
}
