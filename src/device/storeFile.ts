import type { FileToSend } from '../platform/sendFile/types'
import type { AppThunk } from '../store/actions'
import { settings } from '../utils/settings'
import { sendSteadily } from './sendSteadily'
import { storageForm } from './storageForm'
import { getS3Config } from './uploadConfiguration'

/** What members store, each under its kind of name. */
const kinds = {
  picture: { name: (mark: string) => `img_${mark}.jpg`, type: 'image/jpg' },
  video: { name: (mark: string) => `video_${mark}.MOV`, type: 'video/mov' },
  still: { name: (mark: string) => `image_${mark}.jpeg`, type: 'image/jpeg' },
}
/** A file takes the place of another of its name, and two members may store one in the same moment. */
const newMark = () => `${Date.now()}${String(Math.random()).slice(2, 10)}`

/** Puts a file of the device into the cloud storage and gives its public address. Fails when it is not stored. */
export const storeFile =
  (
    uri: string,
    kind: keyof typeof kinds = 'picture',
    onProgress?: FileToSend['onProgress'],
    signal?: AbortSignal,
  ): AppThunk<Promise<string>> =>
  async (dispatch, getState) => {
    if (!getState().loaderReducer.s3ConfigObj) await dispatch(getS3Config())
    const config = getState().loaderReducer.s3ConfigObj
    if (!config) throw new Error('There is no upload configuration')
    const { name, type } = kinds[kind]
    const key = config.keyPrefix + name(newMark())
    const parameters = storageForm(config, key, type)
    const { status } = await sendSteadily(settings.storage, {
      uri,
      field: 'file',
      type,
      parameters,
      onProgress,
      signal,
    })
    if (status !== config.successActionStatus) throw new Error(`The storage answered ${status}`)
    return `${settings.storage}/${key}`
  }
