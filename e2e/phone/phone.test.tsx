import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Platform } from 'react-native'

// `server` is the local server with its world, `phone` the native side that stands in (environment.js, setup.ts).
const { server, phone } = globalThis as any

const see = (find: () => any, timeout = 8000) => waitFor(find, { timeout })
const press = async (name: string | RegExp) =>
  fireEvent.press(await see(() => screen.getAllByRole('button', { name }).at(-1)))
const isAt = (key: string) =>
  see(() => expect(require('../../src/navigation/NavigationService').NavigationService.current()?.name).toBe(key))
const tell = (event: string, value: object) => act(async () => phone.emit(event, value))

/** Android has a key for the way back; iOS has the card's own button and a swipe. */
const back = () =>
  Platform.OS === 'android'
    ? tell('hardwareBackPress', {})
    : act(async () => require('../../src/navigation/NavigationService').NavigationService.back())

const pushed = (data: object) => ({
  actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
  notification: {
    date: 1,
    request: {
      identifier: '1',
      content: { title: '', body: '', data: {} },
      trigger: { type: 'push', ...(Platform.OS === 'ios' ? { payload: data } : { remoteMessage: { data } }) },
    },
  },
})

test('the app works on a phone', async () => {
  const { Opening } = require('../../src/screens/shell/Opening')
  const { openEdition } = require('../../src/navigation/openEntity')
  const app = render(<Opening />)

  fireEvent.changeText(await see(() => screen.getByPlaceholderText(/^Username/), 40000), 'maria@pewfold.example')
  fireEvent.changeText(screen.getByPlaceholderText('Password'), 'welcome123')
  await press('Sign In')
  await isAt('LocationOptions')
  await press('CONTINUE')
  await isAt('Home')
  expect(server.world.people[0].loc).toEqual([-98.49, 29.42])

  await see(() => screen.getAllByRole('button', { name: /8 Likes/ }))
  fireEvent.press(screen.getAllByRole('button', { name: /8 Likes/ })[0])
  await see(() => screen.getByText('9 Likes'))

  const [post] = server.world.posts
  await act(async () =>
    phone.native.ExpoNotificationsEmitter.emit(
      'onDidReceiveNotificationResponse',
      pushed({ type: '101', objectId: post._id }),
    ),
  )
  await isAt('FeedDetail')
  await back()
  await isAt('Home')

  for (const [kind, key] of [['group', 'GroupSection'], ['business', 'Home'], ['parish', 'ParishHome']]) {
    await act(() => openEdition(kind, server.world[kind][0]._id))
    await isAt(key)
    await back()
  }

  const made = await fetch(`${server.address}/outside/links`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ data: { type: 'news', id: post._id } }),
  })
  await tell('appStateDidChange', { app_state: 'background' })
  await tell('url', await made.json())
  await tell('appStateDidChange', { app_state: 'active' })
  await isAt('FeedDetail')
  await back()

  server.world.sessions.clear()
  const list = screen.root.findAll(part => typeof part.type === 'string' && part.props.refreshControl)[0]
  await act(async () => list.props.refreshControl.props.onRefresh())
  await isAt('SignIn')
  expect([...phone.secrets]).toEqual([])
  app.unmount()
})
