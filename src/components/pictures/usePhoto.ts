import { useState } from 'react'
import { askPermission } from '../../device/askPermission'
import { pickPhoto, shrinkPhoto } from '../../device/pickPhoto'
import { uploadPicture } from '../../device/uploadPicture'
import { Strings } from '../../localization/Strings'
import type { Size } from '../../platform/pictureSize/types'
import { useAppDispatch } from '../../store/AppStore'
import { log } from '../../utils/log'
import { showDialog } from '../../utils/notices'
import type { SheetAction } from '../sheets/ActionSheetKit'
import type { PictureSource } from './Picture'

/**
 * A picture of a form: what shows, its public address once it is stored, and the ways to change it. With `smallSize`
 * a copy that fits into a square of that size is stored beside it.
 */
export const usePhoto = (before = '', size: Size = { width: 400, height: 400 }, smallSize?: number) => {
  const dispatch = useAppDispatch()
  const [shown, setShown] = useState<PictureSource>(before)
  const [address, setAddress] = useState(before)
  const [small, setSmall] = useState('')
  const [isUploading, setIsUploading] = useState(false)

  const set = (next: string) => {
    setShown(next)
    setAddress(next)
  }
  const pick = async (from: 'camera' | 'gallery') => {
    if (from === 'gallery' && !(await askPermission('photo', Strings.settingsMsg))) return
    // Saved now, the form would leave without it.
    setIsUploading(true)
    const photo = await pickPhoto(from, size).catch(error => {
      log('The photo could not be read', error)
      showDialog({ text: Strings.unreadablePicture })
    })
    if (!photo) return setIsUploading(false)
    setShown({ uri: photo.uri })
    const stored = await dispatch(uploadPicture(photo.uri))
    const copy =
      stored && smallSize
        ? await shrinkPhoto(photo, smallSize).then(({ uri }) => dispatch(uploadPicture(uri)))
        : ''
    setIsUploading(false)
    // A photo that is not stored must not look as if it were.
    if (!stored || copy === undefined) return setShown(shown)
    setAddress(stored)
    setSmall(copy)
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
    { key: 'cancel', label: Strings.cancel, icon: { name: 'close' }, onPress: () => {} },
  ]
  return { shown, address, small, isUploading, actions, set }
}
