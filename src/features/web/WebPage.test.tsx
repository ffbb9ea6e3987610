import { act, render, screen } from '@testing-library/react-native'
import { WebView } from 'react-native-webview'
import type { AppNavigation } from '../../navigation/ScreenProps'
import { settings } from '../../utils/settings'
import { WebPage } from './WebPage'

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }))

const open = (params: { url?: string; title?: string }) =>
  render(<WebPage navigation={{} as AppNavigation} route={{ key: 'k', name: 'WebPage', params }} />)

test.each([
  ['https://example.org/a', 'https://example.org/a'],
  ['http://example.org', 'http://example.org'],
  ['example.org', settings.placeholderPage],
  ['httpx://example.org', settings.placeholderPage],
  ['file:///etc/passwd', settings.placeholderPage],
  ['javascript:alert(1)', settings.placeholderPage],
  [undefined, settings.placeholderPage],
])('%s loads %s', (url, loaded) => {
  open({ url })
  expect(screen.UNSAFE_getByType(WebView).props.source.uri).toBe(loaded)
})

test('a page leads to other web pages only', () => {
  open({ url: 'https://example.org' })
  const mayLoad = (url: string) =>
    screen.UNSAFE_getByType(WebView).props.onShouldStartLoadWithRequest?.({ url } as never)
  expect(
    ['https://example.com', 'about:blank', 'intent://pay', 'file:///a', 'pewfold://'].map(mayLoad),
  ).toEqual([true, true, false, false, false])
})

test.each([
  ['https://evil.example/login', 'evil.example'],
  ['https://pewfold.example@evil.example', 'evil.example'],
  ['https://pewfold.example.of.evil.example', '..example.of.evil.example'],
  [settings.helpDesk, 'Help'],
])('%s is headed by %s', (url, heading) => {
  open({ url, title: 'Help' })
  expect(screen.getByRole('header')).toHaveTextContent(heading)
})

test('a page of our own that leads elsewhere loses its title', () => {
  open({ url: settings.helpDesk, title: 'Help' })
  act(() =>
    screen
      .UNSAFE_getByType(WebView)
      .props.onNavigationStateChange?.({ url: 'https://evil.example' } as never),
  )
  expect(screen.getByRole('header')).toHaveTextContent('evil.example')
})

test('the bar shows while the page loads, also after a failure', () => {
  open({ url: 'https://example.org' })
  const view = () => screen.UNSAFE_getByType(WebView).props as any
  expect(screen.queryByTestId('progress')).toBeNull()
  act(() => view().onLoadStart())
  act(() => view().onLoadProgress({ nativeEvent: { progress: 0.4 } }))
  expect(screen.getByTestId('progress')).toHaveStyle({ width: '40%' })
  act(() => view().onError())
  expect(screen.queryByTestId('progress')).toBeNull()
})
