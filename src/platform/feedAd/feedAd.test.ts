import { act, renderHook } from '@testing-library/react-native'
import { useFeedAd } from '.'

const mockSteps: string[] = []
const mockAnswers: ((canRequestAds: boolean) => void)[] = []
jest.mock('react-native-google-mobile-ads', () => ({
  __esModule: true,
  default: () => ({ initialize: async () => mockSteps.push('starts') }),
  AdsConsent: {
    gatherConsent: () => new Promise(done => mockAnswers.push(canRequestAds => done({ canRequestAds }))),
  },
  NativeAd: {
    createForAdRequest: async (_unit: string, options: object) => {
      mockSteps.push(JSON.stringify(options))
      return { headline: 'Honey from the abbey', destroy: () => {} }
    },
  },
  NativeAssetType: {},
  TestIds: {},
}))

test('an advertisement waits for the consent of the user, and is never personalised', async () => {
  jest.useFakeTimers()
  const { result } = renderHook(useFeedAd)
  const answer = (isAllowed: boolean) => act(async () => mockAnswers.shift()?.(isAllowed))
  await answer(false)
  expect(mockSteps).toEqual([])

  await act(() => jest.advanceTimersByTimeAsync(120_000))
  expect(mockSteps).toEqual([])
  await answer(true)
  expect(mockSteps).toEqual(['starts', '{"requestNonPersonalizedAdsOnly":true}'])
  expect(result.current?.headline).toBe('Honey from the abbey')
})
