/*
 * Keeps the photo of a new member and builds the sheet actions that change it. What is drawn and
 * what is stored are separate values: a picked photo shows at once from its local file, and its
 * address follows only when the upload succeeds. A Facebook picture sets both together, and
 * removing empties both.
 */
import { useState } from 'react'
import type { PictureSource } from '../../../components/pictures/Picture'
import type { SheetAction } from '../../../components/sheets/ActionSheetKit'
import { Strings } from '../../../localization/Strings'
import { useAppDispatch } from '../../../store/AppStore'
import { askPermission } from '../../../utils/device/askPermission'
import { log } from '../../../utils/log'
import { showDialog, toastError } from '../../../utils/notices'
import { pickPhoto } from '../../../utils/pictures/pickPhoto'
import { uploadPicture } from '../../../utils/pictures/uploadPicture'
import { facebookProfile, ProviderError } from '../social/socialProfile'

const size = { width: 400, height: 400 }

/** A new member's photo: what shows, its public address once it is stored, and the ways to change it. */
export const useProfilePhoto = (before?: string) => {
  const dispatch = useAppDispatch()
  // `before` counts on the first render only, and fills the picture but not the address.
  const [shown, setShown] = useState<PictureSource>(before ?? '')
  const [address, setAddress] = useState('')
  const [isUploading, setIsUploading] = useState(false)

  // Only the gallery needs the permission asked for here; the camera goes straight to `pickPhoto`.
  const pick = async (from: 'camera' | 'gallery') => {
    if (from === 'gallery' && !(await askPermission('photo', Strings.goSetting, Strings.permission))) return
    // The handler returns nothing, so a failed read leaves `photo` undefined and ends at the check
    // below, after its dialog.
    const photo = await pickPhoto(from, size).catch(error => {
      log('The photo could not be read', error)
      showDialog({ text: Strings.failedToUpload })
    })
    if (!photo) return
    setShown({ uri: photo.uri })
    setIsUploading(true)
    // `shown` in this call is still the value from before the local file was set. With picture A
    // showing and B picked, a failed upload brings A back, and the address stays as it was.
    const stored = await dispatch(uploadPicture(photo.uri))
    setIsUploading(false)
    // A photo that is not stored must not look as if it were.
    if (stored) setAddress(stored)
    else setShown(shown)
  }

  const takeFacebooks = async () => {
    try {
      const profile = await dispatch(facebookProfile())
      if (!profile) return
      // The picture is not uploaded: Facebook's own URL serves as the address.
      if (profile.imgUrl) {
        setShown(profile.imgUrl)
        setAddress(profile.imgUrl)
      }
      if (!profile.email) toastError(Strings.unableToFetch, 'long')
    } catch (error) {
      log('The Facebook picture could not be read', error)
      // Only a `ProviderError` shows its own text; another error, or an empty message, gives the
      // general network text.
      toastError((error instanceof ProviderError && error.message) || Strings.networkRequestFailed)
    }
  }

  const remove = () => {
    setShown('')
    setAddress('')
  }

  const actions: SheetAction[] = [
    {
      key: 'camera',
      label: Strings.takePhoto,
      icon: { name: 'camera-outline' },
      onPress: () => pick('camera'),
    },
    {
      key: 'gallery',
      label: Strings.chooseLibrary,
      icon: { name: 'images-outline' },
      onPress: () => pick('gallery'),
    },
    {
      key: 'facebook',
      label: 'Choose from Facebook',
      icon: { name: 'logo-facebook' },
      onPress: takeFacebooks,
    },
    ...(address
      ? [{ key: 'remove', label: Strings.remove, icon: { name: 'trash-outline' } as const, onPress: remove }]
      : []),
    { key: 'cancel', label: Strings.cancel, icon: { name: 'close' }, onPress: () => {} },
  ]
  return { shown, address, isUploading, actions }
}
