import { Strings } from '../../localization/Strings'
import { getS3Config } from '../../network/CommonActions'
import { networkWithTimeout, uploadPatience } from '../../network/networkManager'
import type { AppThunk } from '../../store/actions'
import { log } from '../log'
import { showDialog } from '../notices'
import { fileBlob } from '../platform/fileBlob'
import { settings } from '../settings'
import { storageForm } from './storageForm'

/**
 * Puts a JPEG file of the device into the cloud storage and gives its public address. When that fails the user
 * is told, and nothing comes back.
 */
export const uploadPicture =
  (uri: string): AppThunk<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    try {
      if (!getState().loaderReducer.s3ConfigObj) await dispatch(getS3Config())
      const config = getState().loaderReducer.s3ConfigObj
      if (!config) throw new Error('There is no upload configuration')
      const key = `${config.keyPrefix}img_${Date.now()}.jpg`
      const form = new FormData()
      for (const [name, value] of Object.entries(storageForm(config, key, 'image/jpg')))
        form.append(name, value)
      // The storage ignores what follows the file.
      form.append('file', await fileBlob(uri))
      const sending = { method: 'POST', body: form }
      const { status } = await networkWithTimeout(settings.storage, sending, uploadPatience)
      if (status !== config.successActionStatus) throw new Error(`The storage answered ${status}`)
      return `${settings.storage}/${key}`
    } catch (error) {
      log('A picture could not be stored', error)
      showDialog({ text: Strings.failedToUpload })
    }
  }
