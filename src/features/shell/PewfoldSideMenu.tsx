import { LinearGradient } from 'expo-linear-gradient'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { AppColors } from '../../components/AppColors'
import { MenuEntry as Entry } from '../../components/MenuEntry'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Picture } from '../../components/pictures/Picture'
import { TabIcon } from '../../components/tabs/TabIcon'
import { text } from '../../components/textStyles'
import { VerifiedName } from '../../components/VerificationBadge'
import { Strings } from '../../localization/Strings'
import { openOrCloseDrawer } from '../../navigation/drawer'
import { NavigationService } from '../../navigation/NavigationService'
import type { RouteKey } from '../../navigation/navigators'
import type { PlainRoute, Rest } from '../../navigation/RouteParams'
import type { AppNavigation } from '../../navigation/ScreenProps'
import { isStagingBuild } from '../../network/ApiEndpoints'
import { share } from '../../platform/sharing'
import { AppStore, useAppDispatch } from '../../store/AppStore'
import { log } from '../../utils/log'
import { fullName } from '../../utils/people'
import { isPicPresent } from '../../utils/pictures/pictures'
import { settings } from '../../utils/settings'
import { makeValidUsername } from '../../utils/texts'
import { doors } from '../dev/door'
import { selectUser } from '../profile/UserProfileActions'
import { defaultParish, useOwnProfile } from './ownProfile'

export interface SideMenuProps {
  navigation: Pick<AppNavigation, 'navigate'>
}

const shareApp = () =>
  share({
    title: Strings.shareWith,
    message: Strings.DownloadThePewfoldApp,
    url: settings.shareLink,
    subject: Strings.pewfoldAppLink,
  }).then(
    isShared => log(`The app was ${isShared ? '' : 'not '}shared`),
    error => log('The app could not be shared', error),
  )

export function PewfoldSideMenu({ navigation }: SideMenuProps) {
  const dispatch = useAppDispatch()
  const insets = useSafeAreaInsets()
  const profile = useOwnProfile()
  const parish = defaultParish()
  const { _id, badge, username, profilePic } = profile

  const close = () => dispatch(openOrCloseDrawer(false))
  const opens = (key: PlainRoute) => () => {
    close()
    navigation.navigate(key)
  }
  const openProfile = <Key extends RouteKey>(key: Key, ...rest: Rest<Key>) => {
    close()
    dispatch(selectUser(_id))
    navigation.navigate(key, ...rest)
  }
  const openOwnPage = () => openProfile('MyProfile', { userId: _id, hideStatus: true })

  return (
    <ScrollView style={styles.menu} contentContainerStyle={styles.whole}>
      <LinearGradient
        colors={[AppColors.appHeaderTop, AppColors.appHeaderBottom]}
        style={[styles.band, { paddingTop: insets.top + 24 }]}
      >
        <View style={styles.person}>
          <PlatformTouchable
            accessibilityLabel={Strings.myPersonalProfile}
            onPress={() => openProfile('MyProfileNavigation')}
          >
            <Picture source={isPicPresent(profilePic) ? profilePic : undefined} style={styles.picture} />
          </PlatformTouchable>
          <PlatformTouchable onPress={openOwnPage} style={styles.names}>
            <Text numberOfLines={2} style={styles.name}>
              <VerifiedName name={fullName(profile, 'post')} badge={badge} />
            </Text>
            <Text numberOfLines={1} style={styles.detail}>
              {makeValidUsername(username)}
            </Text>
          </PlatformTouchable>
        </View>
        {!!parish && <Text style={styles.parish}>{parish}</Text>}
        <PlatformTouchable onPress={openOwnPage} style={styles.own}>
          <Text style={styles.ownText}>
            {isStagingBuild ? Strings.myStagingProfile : Strings.myPersonalProfile}
          </Text>
          <TabIcon icon="chevron-forward" size={16} color={AppColors.white} />
        </PlatformTouchable>
      </LinearGradient>
      <View style={styles.entries}>
        <Entry icon="map-outline" label={Strings.mapView} onPress={opens('MapViewScreen')} />
        <Entry icon="chapel" label={Strings.parishFinder} onPress={opens('ParishFinder')} />
        <Entry
          icon="share-social-outline"
          label={Strings.share}
          onPress={() => {
            close()
            shareApp()
          }}
        />
        {doors.map(key => (
          <Entry key={key} icon="grid-outline" label={key} onPress={opens(key)} />
        ))}
      </View>
      <View style={styles.rest} />
      <View style={[styles.foot, { marginBottom: insets.bottom + 8 }]}>
        <Entry icon="settings-outline" label={Strings.settings} onPress={opens('Settings')} />
        <Entry icon="help-circle-outline" label={Strings.helpSupport} onPress={opens('Help')} />
      </View>
    </ScrollView>
  )
}

/** The menu as the platform may start it by itself. */
export const SideMenuAlone = () => (
  <Provider store={AppStore().store}>
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <PewfoldSideMenu navigation={NavigationService} />
    </SafeAreaProvider>
  </Provider>
)

const styles = StyleSheet.create({
  menu: { flex: 1, backgroundColor: AppColors.white },
  whole: { flexGrow: 1 },
  band: { paddingHorizontal: 18, paddingBottom: 10 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  picture: { width: 60, height: 60, borderRadius: 30, borderWidth: 2, borderColor: AppColors.white },
  names: { flex: 1, gap: 3 },
  name: { ...text.title, color: AppColors.white },
  detail: { ...text.small, color: AppColors.lightGrayTxt },
  parish: { ...text.small, marginTop: 16, color: AppColors.white },
  own: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 6, paddingVertical: 10 },
  ownText: { ...text.smallBold, color: AppColors.white },
  entries: { paddingTop: 8 },
  rest: { flex: 1 },
  foot: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: AppColors.line },
})
