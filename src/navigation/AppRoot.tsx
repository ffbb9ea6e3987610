import { NavigationContainer, type NavigationState, type PartialState } from '@react-navigation/native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { backKey } from '../platform/backKey'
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

/** How many steps lead back from the screen in front, through all navigators around it. */
const stepsBack = (state?: NavigationState | PartialState<NavigationState>): number => {
  if (!state) return 0
  const { index = 0, routes, type } = state
  const own = type === 'tab' ? (state.history?.length ?? 1) - 1 : index
  return own + stepsBack(routes[index].state)
}

const followSteps = (state?: NavigationState) => backKey.follow?.(stepsBack(state), NavigationService.back)

export const AppRoot = () => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <NavigationContainer
      ref={NavigationService.setTopLevelNavigator}
      documentTitle={{ formatter: () => 'Pewfold' }}
      onReady={() => followSteps()}
      onStateChange={state => {
        leaveErrors()
        followSteps(state)
      }}
    >
      <Root />
    </NavigationContainer>
  </SafeAreaProvider>
)
