import { usePhoto } from '../../../components/pictures/usePhoto'
import type { SheetAction } from '../../../components/sheets/ActionSheetKit'
import { Strings } from '../../../localization/Strings'
import { useAppDispatch } from '../../../store/AppStore'
import { log } from '../../../utils/log'
import { toastError } from '../../../utils/notices'
import { facebookProfile, faultText } from '../social/socialProfile'

/** A new member's photo, which may also come from Facebook. */
export const useProfilePhoto = (before?: string) => {
  const dispatch = useAppDispatch()
  const photo = usePhoto(before)

  const takeFacebooks = async () => {
    try {
      const profile = await dispatch(facebookProfile())
      if (!profile) return
      if (profile.imgUrl) photo.set(profile.imgUrl)
      if (!profile.email) toastError(Strings.unableToFetch)
    } catch (error) {
      log('The Facebook picture could not be read', error)
      toastError(faultText(error))
    }
  }

  const facebook: SheetAction = {
    key: 'facebook',
    label: Strings.chooseFromFacebook,
    icon: { name: 'logo-facebook' },
    onPress: takeFacebooks,
  }
  const remove: SheetAction = {
    key: 'remove',
    label: Strings.remove,
    icon: { name: 'trash-outline' },
    onPress: () => photo.set(''),
  }
  const cancel = photo.actions.at(-1)!
  // The server has the one that it gave.
  const address = photo.address === before ? '' : photo.address
  const actions = [...photo.actions.slice(0, -1), facebook, ...(address ? [remove] : []), cancel]
  return { ...photo, address, actions }
}
