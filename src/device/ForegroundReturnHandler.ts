import { AppState } from 'react-native'

/** Tells a screen that sent the user to the system settings when the app is in front again. */
export const ForegroundReturnHandler = {
  /** Set by the screen together with its callback. Nobody clears it. */
  flowDispatched: false,
  onAppDidEnterForeground: () => {},
}

/** Calls the handler at every return, until the function given back is called. */
export const watchForeground = () => {
  let last = AppState.currentState
  const watcher = AppState.addEventListener('change', next => {
    const returns = last !== 'active' && next === 'active'
    if (returns && ForegroundReturnHandler.flowDispatched) ForegroundReturnHandler.onAppDidEnterForeground()
    last = next
  })
  return () => watcher.remove()
}
