import { NavigationContainer } from '@react-navigation/native'
import { buildNavigator } from './buildNavigator'
import { NavigationService } from './NavigationService'
import { createSwitchNavigator } from './switchNavigator'

const Root = buildNavigator('AppRoot', createSwitchNavigator)

export const AppRoot = () => (
  <NavigationContainer
    ref={NavigationService.setTopLevelNavigator}
    documentTitle={{ formatter: () => 'Pewfold' }}
  >
    <Root />
  </NavigationContainer>
)
