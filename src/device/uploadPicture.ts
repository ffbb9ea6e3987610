import { Strings } from '../localization/Strings'
import type { AppThunk } from '../store/actions'
import { log } from '../utils/log'
import { showDialog } from '../utils/notices'
import { storeFile } from './storeFile'

/**
 * Puts a JPEG file of the device into the cloud storage and gives its public address. When that fails the user
 * is told, and nothing comes back.
 */
export const uploadPicture =
  (uri: string): AppThunk<Promise<string | undefined>> =>
  async dispatch => {
    try {
      return await dispatch(storeFile(uri))
    } catch (error) {
      log('A picture could not be stored', error)
      showDialog({ text: Strings.failedToUpload })
    }
  }
