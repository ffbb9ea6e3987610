import { currentNotices } from '../notices'
import { settings } from '../settings'
import { uploadPicture } from './uploadPicture'

jest.mock('../platform/fileBlob', () => ({ fileBlob: async () => 'the file' }))

const config = { keyPrefix: 'uploads/', successActionStatus: 201, region: 'r', secretKey: 's' }

/** Uploads with a server that may give a configuration and a storage that answers `status`. */
const upload = (isConfigured: boolean, status: number) => {
  let held: unknown = null
  jest.spyOn(globalThis, 'fetch').mockResolvedValue({ status } as Response)
  const fetchConfig = async () => {
    if (isConfigured) held = config
  }
  return uploadPicture('file:///a.jpg')(
    fetchConfig as never,
    () => ({ loaderReducer: { s3ConfigObj: held } }) as never,
    undefined,
  )
}

test('a stored picture has an address, also when the configuration had to be fetched first', async () => {
  expect(await upload(true, 201)).toMatch(new RegExp(`^${settings.storage}/uploads/img_\\d+\\.jpg$`))
  expect(currentNotices().dialogs).toEqual([])
})

test('a picture that is not stored has none, and the user is told', async () => {
  expect(await upload(true, 200)).toBeUndefined()
  expect(await upload(false, 201)).toBeUndefined()
  expect(currentNotices().dialogs.map(({ text }) => text)).toEqual(
    Array(2).fill('Failed to upload image to S3'),
  )
})
