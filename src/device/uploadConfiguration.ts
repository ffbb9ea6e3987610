import { quietly, request } from '../network/request'
import { put } from '../store/actions'
import type { Bucket } from '../store/slices/loaderReducer'

declare module '../store/Payloads' {
  interface Payloads {
    GET_S3_CONFIGURATION: Bucket
  }
}

/** What uploads to the cloud storage need. It is kept in memory alone. */
export const getS3Config = () =>
  request('getConfig', {
    via: 'get',
    ok: ({ response }) => response?.S3_BUCKET && put('GET_S3_CONFIGURATION', response.S3_BUCKET),
    lost: quietly,
  })
