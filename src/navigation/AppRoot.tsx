import { NavigationContainer } from '@react-navigation/native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { closeErrorToast } from '../utils/notices'
import { buildNavigator } from './buildNavigator'
import { NavigationService } from './NavigationService'
import { createSwitchNavigator } from './switchNavigator'

const Root = buildNavigator('AppRoot', createSwitchNavigator)

let seen: string | undefined
/** What went wrong on a screen is told no more on the next. */
const leaveErrors = () => {
  const key = NavigationService.current()?.key
  if (key !== seen) closeErrorToast()
  seen = key
}

export const AppRoot = () => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <NavigationContainer
      ref={NavigationService.setTopLevelNavigator}
      documentTitle={{ formatter: () => 'Pewfold' }}
      onStateChange={leaveErrors}
    >
      <Root />
    </NavigationContainer>
  </SafeAreaProvider>
)
