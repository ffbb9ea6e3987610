import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { Strings } from '../localization/Strings'
import { AppRoot } from './AppRoot'
import { NavigationService } from './NavigationService'
import { tables } from './screenTables'

let isBroken = false
const failure = () => {
  if (isBroken) throw new Error('broken')
}
const drawn = <Text>Here it is</Text>

tables.others = async () => ({
  // A record that the screen cannot draw, and a file that does not arrive.
  Search: async () => () => failure() ?? drawn,
  Chat: async () => failure() ?? (() => drawn),
})

const settle = async () => {
  for (let i = 0; i < 12; i++) await new Promise(resolve => setTimeout(resolve))
}
const go = (step: () => void) =>
  act(async () => {
    step()
    await settle()
  })
const press = (text: string) => go(() => fireEvent.press(screen.getByText(text)))

afterEach(() => act(settle))

test.each(['Search', 'Chat'] as const)('a failure in %s costs this route until it works', async key => {
  // React tells of every error that a boundary has caught.
  const told = jest.spyOn(console, 'error').mockImplementation(() => {})
  isBroken = true
  render(<AppRoot />)
  await go(() => NavigationService.navigate('LandingStackWithModals', undefined, { key: 'LandingStack' }))
  await go(() => NavigationService.navigate(key))
  await press(Strings.tryAgain)
  await press(Strings.goBack)
  expect(screen.queryByText(Strings.pageNotShown)).toBeNull()

  await go(() => NavigationService.navigate(key))
  isBroken = false
  await press(Strings.tryAgain)
  expect(screen.getByText('Here it is')).toBeTruthy()
  expect(screen.queryByText(Strings.pageNotShown)).toBeNull()
  told.mockRestore()
})
