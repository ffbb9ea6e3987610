import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isUpdateRequired } from '../../device/appVersion'
import { openOrCloseDrawer } from '../../navigation/drawer'
import type { AppNavigation } from '../../navigation/ScreenProps'
import { ApiEndpoints } from '../../network/ApiEndpoints'
import { getQuietly } from '../../network/networkManager'
import { AppSingleToken } from '../../session/AppSingleToken'
import { useAppDispatch, useAppSelector } from '../../store/AppStore'
import type { ServerReply } from '../../types'
import { log } from '../../utils/log'
import { AppDrawer } from './AppDrawer'
import { UpdateRequire } from './UpdateRequire'

const fetchUsername = async () => {
  const session = AppSingleToken.accessToken
  const { result, resultResponse } = await getQuietly(ApiEndpoints.getUserProfile)
  if (!result || session !== AppSingleToken.accessToken) return
  const { code, msg, response } = resultResponse as ServerReply
  if (code === 200) AppSingleToken.updateUsername(response?.username ?? '')
  else log(`The user name could not be read: ${msg}`)
}

interface Props {
  navigation: AppNavigation
  /** What lies above the tabs. */
  over?: ReactNode
  /** The tabs. */
  children: ReactNode
}

/** What every landing has: its tabs, the side menu over them, and a notice in their place for a version that is too old. */
export function EditionShell({ navigation, over, children }: Props) {
  const dispatch = useAppDispatch()
  const isDrawerOpen = useAppSelector(state => state.loaderReducer.isDrawerOpen)
  const [mustUpdate, setMustUpdate] = useState(false)

  useEffect(() => {
    isUpdateRequired(isRequired => isRequired && setMustUpdate(true))
  }, [])
  // After every drawing, until there is a name.
  useEffect(() => {
    if (!AppSingleToken.username) fetchUsername()
  })

  const isMenuOpen = isDrawerOpen && !mustUpdate
  return (
    <View style={styles.fill}>
      <View importantForAccessibility={isMenuOpen ? 'no-hide-descendants' : 'auto'} style={styles.fill}>
        {mustUpdate ? (
          <UpdateRequire />
        ) : (
          <>
            {children}
            {over}
          </>
        )}
      </View>
      {isMenuOpen && (
        <AppDrawer navigation={navigation} closeDrawer={() => dispatch(openOrCloseDrawer(false))} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
