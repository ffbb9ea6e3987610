import { render, screen } from '@testing-library/react-native'
import { AppState, type AppStateStatus } from 'react-native'
import { Opening } from './Opening'

jest.mock('../../App', () => {
  const { Text } = require('react-native')
  return { App: () => <Text>The app</Text> }
})

test('an app that was started behind the lock screen reads nothing until it is in front', async () => {
  AppState.currentState = 'background'
  const listen = jest.spyOn(AppState, 'addEventListener')
  render(<Opening />)
  const become = listen.mock.calls[0][1] as (state: AppStateStatus) => void
  await new Promise(resolve => setTimeout(resolve, 200))
  expect(screen.queryByText('The app')).toBeNull()
  become('active')
  expect(await screen.findByText('The app')).toBeTruthy()
})
