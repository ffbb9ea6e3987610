import { networkWithHeaderGETMethod } from '../network/networkManager'
import { AppStore } from '../store/AppStore'
import { getS3Config } from './uploadConfiguration'

jest.mock('../network/networkManager')

test('an answer without an upload configuration keeps the one held', async () => {
  const { store } = AppStore()
  for (const response of [{ S3_BUCKET: { BUCKET_NAME: 'pictures' } }, {}]) {
    const reply = { result: 1, resultResponse: { code: 200, response } }
    jest.mocked(networkWithHeaderGETMethod).mockResolvedValue(reply as any)
    await store.dispatch(getS3Config())
  }
  expect(store.getState().loaderReducer.s3ConfigObj?.bucket).toBe('pictures')
})
