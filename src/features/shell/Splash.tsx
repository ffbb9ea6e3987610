import AsyncStorage from '@react-native-async-storage/async-storage'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { AppStatusBar } from '../../components/screen/AppStatusBar'
import { resolvePosition } from '../../device/position'
import { deviceLanguage } from '../../localization/deviceLanguage'
import { languageOf, Strings } from '../../localization/Strings'
import { bringTable } from '../../localization/tables'
import { firstPostSeen, logoAtRest } from '../../navigation/openingSteps'
import { parishLanding } from '../../navigation/parishLanding'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { AppSingleToken } from '../../session/AppSingleToken'
import { useAppDispatch } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import { AsyncStoreKeys } from '../../utils/AppConstants'
import { log } from '../../utils/log'
import { selectedParishAction, selectedParishLoginAction } from '../pages/ParishActions'

const read = async (...keys: string[]) => (await AsyncStorage.multiGet(keys)).map(([, value]) => value ?? '')

/** Takes the position from the device, or the one that the user chose last. The start does not wait for it. */
const updatePosition = async () => {
  try {
    const [kind] = await read(AsyncStoreKeys.locationType)
    AppSingleToken.updateLocationProvidedType(kind)
    const position = await resolvePosition()
    if (position.kind === 'fix' || position.kind === 'denied') return
    const [latitude, longitude] = await read(AsyncStoreKeys.userLat, AsyncStoreKeys.userLng)
    if (latitude && longitude) AppSingleToken.updateLocation(latitude, longitude)
  } catch (error) {
    log('The position could not be updated', error)
  }
}

/** The id of the parish whose own account is signed in; empty for a member. */
const parishAccount = async () => {
  try {
    const [isParish, id] = await read('parishLogin', 'parishId')
    return isParish === 'T' ? id : ''
  } catch (error) {
    log('The kind of the account could not be read', error)
    return ''
  }
}

const isKnown = (coordinate: unknown) => Number.isFinite(Number.parseFloat(String(coordinate)))
const isPlaced = () => isKnown(AppSingleToken.lat) && isKnown(AppSingleToken.lng)
const isSignedIn = () => !!AppSingleToken.accessToken && AppSingleToken.isLogin

/** Opens what the stored account starts with. */
const start =
  (parishId: string, navigate: ScreenProps['navigation']['navigate']): AppThunk =>
  dispatch => {
    if (!isSignedIn()) return navigate('authStack')
    if (parishId) dispatch(selectedParishAction(parishId))
    dispatch(selectedParishLoginAction(!!parishId))
    if (parishId) {
      const { key, params, inner } = parishLanding(parishId)
      return navigate(key, params, inner)
    }
    navigate('LandingStackWithModals', undefined, isPlaced() ? { key: 'LandingStack' } : undefined)
  }

/** Reads who is signed in and leads on. The next screen is drawn while the opening picture lies over it. */
export function Splash({ navigation: { navigate } }: ScreenProps) {
  const dispatch = useAppDispatch()
  useEffect(() => {
    const open = async () => {
      const account = parishAccount()
      await AppSingleToken.loadInitialData()
      const position = updatePosition()
      await Strings.setLanguage(isSignedIn() ? languageOf(AppSingleToken.appLanguage) : deviceLanguage())
      if (isSignedIn()) {
        // The sign-in speaks it after a log-out.
        firstPostSeen.reached.then(() => bringTable(deviceLanguage()))
        // Without a position the member would have to choose one: it may still come while the logo moves.
        if (!isPlaced()) await Promise.race([position, logoAtRest.reached])
      }
      dispatch(start(await account, navigate))
    }
    open()
  }, [dispatch, navigate])
  return (
    <View style={styles.screen}>
      <AppStatusBar statusBarColor="transparent" barStyle="light-content" translucent />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.appHeaderTop } })
