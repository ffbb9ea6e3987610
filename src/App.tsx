import { registerRootComponent } from 'expo'
import { Provider } from 'react-redux'
import { PersistGate } from 'redux-persist/integration/react'
import { AppRoot } from './navigation/AppRoot'
import { AppStore } from './store/AppStore'

const { store, persistor } = AppStore()

export const App = () => (
  <Provider store={store}>
    <PersistGate persistor={persistor}>
      <AppRoot />
    </PersistGate>
  </Provider>
)

registerRootComponent(App)
