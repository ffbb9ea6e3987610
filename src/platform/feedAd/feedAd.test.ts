import { act, renderHook } from '@testing-library/react-native'
import { useAdChoices, useFeedAd } from '.'

const mockSteps: string[] = []
const mockAnswers: ((canRequestAds: boolean) => void)[] = []
jest.mock('react-native-google-mobile-ads', () => ({
  __esModule: true,
  default: () => ({ initialize: async () => mockSteps.push('starts') }),
  AdsConsent: {
    gatherConsent: () => new Promise(done => mockAnswers.push(canRequestAds => done({ canRequestAds }))),
    getConsentInfo: async () => ({ privacyOptionsRequirementStatus: 'REQUIRED' }),
    showPrivacyOptionsForm: async () => mockSteps.push('asks again'),
  },
  AdsConsentPrivacyOptionsRequirementStatus: { REQUIRED: 'REQUIRED' },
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
  // Whoever thinks better of it gets no more.
  const choices = renderHook(useAdChoices)
  await act(async () => {})
  mockSteps.length = 0
  await act(async () => choices.result.current?.())
  await act(() => jest.advanceTimersByTimeAsync(120_000))
  await answer(false)
  expect(mockSteps).toEqual(['asks again'])
})
