import { render, screen } from '@testing-library/react-native'
import { createElement } from 'react'
import { AppRegistry } from 'react-native'
import { Strings } from './localization/Strings'

test('a phone may start the side menu without the app', async () => {
  const register = jest.spyOn(AppRegistry, 'registerComponent')
  require('./startedByPhone')
  const [, component] = register.mock.calls.find(([name]) => name === 'PewfoldSideMenu')!
  render(createElement(component()))
  expect(await screen.findByText(Strings.parishFinder)).toBeTruthy()
})
