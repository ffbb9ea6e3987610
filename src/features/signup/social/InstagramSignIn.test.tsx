import { render, screen } from '@testing-library/react-native'
import { WebView } from 'react-native-webview'
import { settings } from '../../../utils/settings'
import { InstagramSignIn } from './InstagramSignIn'

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }))

const { redirect, home } = settings.instagram

test.each([
  [`${redirect}#access_token=1.a&state=STATE&x=y`, 'token 1.a'],
  [`${redirect}#access_token=1.a&state=other`, 'left'],
  [`${redirect}#access_token=1.a`, 'left'],
  [`${redirect}?error=access_denied&state=STATE`, 'left'],
  ['https://elsewhere.example/#access_token=1.a&state=STATE', undefined],
  [`${redirect}.elsewhere.example/#access_token=1.a&state=STATE`, undefined],
  [home, 'left'],
  [`${home}/accounts/login`, undefined],
  ['', undefined],
])('%s: %s', (address, outcome) => {
  const ends: string[] = []
  render(<InstagramSignIn onToken={token => ends.push(`token ${token}`)} onLeave={() => ends.push('left')} />)
  const view = screen.UNSAFE_getByType(WebView).props as any
  const state = new URL(view.source.uri).searchParams.get('state') as string
  expect(state.length).toBeGreaterThan(15)
  // Phones tell of a page more than once.
  for (let i = 0; i < 2; i++) view.onNavigationStateChange({ url: address.replace('STATE', state) })
  expect(ends).toEqual(outcome ? [outcome] : [])
})
