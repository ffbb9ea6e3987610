import { getS3Config } from '../../network/CommonActions'
import type { AppThunk } from '../../store/actions'
import { type SteadyFile, sendSteadily } from '../device/sendSteadily'
import { settings } from '../settings'
import { storageForm } from './storageForm'

/** What members store, each under its kind of name. */
const kinds = {
  picture: { name: (time: number) => `img_${time}.jpg`, type: 'image/jpg' },
  video: { name: (time: number) => `video_${time}.MOV`, type: 'video/mov' },
  still: { name: (time: number) => `image_${time}.jpeg`, type: 'image/jpeg' },
}

/** Puts a file of the device into the cloud storage and gives its public address. Fails when it is not stored. */
export const storeFile =
  (
    uri: string,
    kind: keyof typeof kinds = 'picture',
    onProgress?: SteadyFile['onProgress'],
  ): AppThunk<Promise<string>> =>
  async (dispatch, getState) => {
    if (!getState().loaderReducer.s3ConfigObj) await dispatch(getS3Config())
    const config = getState().loaderReducer.s3ConfigObj
    if (!config) throw new Error('There is no upload configuration')
    const { name, type } = kinds[kind]
    const key = config.keyPrefix + name(Date.now())
    const parameters = storageForm(config, key, type)
    const { status } = await sendSteadily(settings.storage, {
      uri,
      field: 'file',
      type,
      parameters,
      onProgress,
    })
    if (status !== config.successActionStatus) throw new Error(`The storage answered ${status}`)
    return `${settings.storage}/${key}`
  }
