import { sendFile } from '../platform/sendFile'
import { AppStore } from '../store/AppStore'
import { put } from '../store/actions'
import { currentNotices } from '../utils/notices'
import { settings } from '../utils/settings'
import { uploadPicture } from './uploadPicture'

jest.mock('../platform/sendFile', () => ({ sendFile: jest.fn() }))
jest.useFakeTimers()

const keys = { keyPrefix: 'uploads/', BUCKET_NAME: 'b', region: 'r', SECRET_ACCESS_KEY: 's' }
const { store } = AppStore()

/** Uploads with a server that may give a configuration and a storage that answers `status`. */
const upload = (isConfigured: boolean, status: number) => {
  store.dispatch(put('SETTINGS_LOGOUT'))
  const reply = isConfigured ? { code: 200, response: { S3_BUCKET: keys } } : { code: 500 }
  jest.spyOn(globalThis, 'fetch').mockResolvedValue({ json: async () => reply } as Response)
  jest.mocked(sendFile).mockResolvedValue({ status, body: '' })
  return store.dispatch(uploadPicture('file:///a.jpg'))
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
