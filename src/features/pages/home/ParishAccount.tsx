import { useEffect } from 'react'
import { askPermission } from '../../../device/askPermission'
import { useAppLinks } from '../../../device/useAppLinks'
import { Strings } from '../../../localization/Strings'
import { location } from '../../../platform/location'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { useAppDispatch } from '../../../store/AppStore'
import { log } from '../../../utils/log'
import { toast } from '../../../utils/notices'
import { openLink } from '../../newsfeed/openLink'
import { useWaitingSends } from '../../newsfeed/useWaitingSends'
import { updateFirebaseToken } from '../../signup/AuthActions'

const updatePosition = async () => {
  try {
    if (!(await askPermission('location', Strings.settingsMsgLoc))) return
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
  useWaitingSends()
  useAppLinks(openLink)
  useEffect(() => {
    dispatch(updateFirebaseToken())
    updatePosition()
  }, [dispatch])
  return null
}
