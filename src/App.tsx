import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { Provider } from 'react-redux'
import { PersistGate } from 'redux-persist/integration/react'
import { AppColors } from './components/AppColors'
import { NoticeHost } from './components/notices/NoticeHost'
import { PhotoCropper } from './components/pictures/PhotoCropper'
import { watchForeground } from './device/ForegroundReturnHandler'
import { AppRoot } from './navigation/AppRoot'
import { firstPostSeen, firstScreenDrawn } from './navigation/openingSteps'
import { tables } from './navigation/screenTables'
import { startScreens } from './startScreens'
import { AppStore } from './store/AppStore'
import './features/dev/door'
import { PushMessageListener } from './features/notifications/PushMessageListener'
import { OneMember } from './features/shell/OneMember'
// Asks the system before the first video does.
import './utils/motion'
import { setConnectivityStatus } from './device/online'
import { connectivity } from './platform/connectivity'
import { update } from './platform/update'
import { loadFonts } from './utils/fonts'
import { surviveErrors } from './utils/surviveErrors'

tables.start = startScreens
tables.others = async () => (await update.bring(() => import(/* own file */ './screens'))).screens

const { store, persistor } = AppStore()
loadFonts()

/** The whole app. Nothing is drawn until the saved part of the store is back. */
export function App() {
  useEffect(() => {
    firstScreenDrawn.reached.then(() => {
      surviveErrors()
      setTimeout(firstPostSeen.happened, 5000)
    })
    const stops = [watchForeground(), connectivity.watch(setConnectivityStatus)]
    return () => {
      for (const stop of stops) stop()
    }
  }, [])
  return (
    <Provider store={store}>
      <OneMember>
        <PersistGate persistor={persistor}>
          <View style={styles.app}>
            <AppRoot />
            <PushMessageListener />
          </View>
          <PhotoCropper />
          <NoticeHost />
        </PersistGate>
      </OneMember>
    </Provider>
  )
}

const styles = StyleSheet.create({ app: { flex: 1, backgroundColor: AppColors.appHeaderTop } })
