import { NavigationContainer } from '@react-navigation/native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { buildNavigator } from './buildNavigator'
import { NavigationService } from './NavigationService'
import { createSwitchNavigator } from './switchNavigator'

const Root = buildNavigator('AppRoot', createSwitchNavigator)

export const AppRoot = () => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <NavigationContainer
      ref={NavigationService.setTopLevelNavigator}
      documentTitle={{ formatter: () => 'Pewfold' }}
    >
      <Root />
    </NavigationContainer>
  </SafeAreaProvider>
)
