import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isUpdateRequired } from '../../device/appVersion'
import { openOrCloseDrawer } from '../../navigation/drawer'
import type { AppNavigation } from '../../navigation/ScreenProps'
import { request, silent } from '../../network/request'
import { AppSingleToken } from '../../session/AppSingleToken'
import { useAppDispatch, useAppSelector } from '../../store/AppStore'
import { AppDrawer } from './AppDrawer'
import { UpdateRequire } from './UpdateRequire'

const fetchUsername = request('getUserProfile', {
  ...silent,
  method: 'GET',
  loader: 'none',
  ok: ({ response }) => AppSingleToken.updateUsername(response?.username ?? ''),
})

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
    if (!AppSingleToken.username) dispatch(fetchUsername)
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
