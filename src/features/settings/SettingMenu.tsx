import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  Text,
  View,
} from 'react-native'
import { AppColors } from '../../components/AppColors'
import { MenuEntry } from '../../components/MenuEntry'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Pressable } from '../../components/Pressable'
import { Picture } from '../../components/pictures/Picture'
import { HeardTitle } from '../../components/screen/HeardTitle'
import { LoadingOverlay } from '../../components/screen/LoadingOverlay'
import { useInsets } from '../../components/screen/useInsets'
import { RoundOutlineTextButton } from '../../components/TextButton'
import { text } from '../../components/textStyles'
import { doIfOnline } from '../../device/online'
import { Strings } from '../../localization/Strings'
import { openOrCloseDrawer } from '../../navigation/drawer'
import type { RouteKey } from '../../navigation/navigators'
import type { Rest } from '../../navigation/RouteParams'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { isStagingBuild } from '../../network/ApiEndpoints'
import { withQuery } from '../../network/query'
import { request, toastMessage } from '../../network/request'
import { isParishAccount } from '../../session/isParishAccount'
import { useAppDispatch, useAppSelector } from '../../store/AppStore'
import { ask } from '../../utils/ask'
import { toastError } from '../../utils/notices'
import { fullName } from '../../utils/people'
import { settings } from '../../utils/settings'
import { makeValidUsername } from '../../utils/texts'
import { useSending } from '../../utils/useSending'
import { CountBoxes } from '../profile/CountBoxes'
import { selectUser } from '../profile/UserProfileActions'
import { defaultParish, useOwnProfile } from '../shell/ownProfile'
import { getFriendEndorseCount, logOut, logoutQuestion } from './AccountActions'
import { usePasswordExists } from './usePasswordExists'

/** The account menu: the user, where to go, and the way out. It rises over the screen that was open. */
export function SettingMenu({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch()
  const { top, bottom } = useInsets()
  const profile = useOwnProfile()
  const { endorseCount, friendCount } = useAppSelector(state => state.settingsReducer)
  const parish = defaultParish()
  const passwordExists = usePasswordExists()
  const { isSending, send } = useSending()
  const { _id: id, username, profilePic } = profile

  const [isTold, setIsTold] = useState(false)
  useFocusEffect(
    useCallback(() => {
      dispatch(getFriendEndorseCount()).then(({ outcome }) => outcome === 'ok' && setIsTold(true))
    }, [dispatch]),
  )
  /** Until the server has told, none may mean some. */
  const known = (count: number) => (isTold || count ? count : undefined)

  const opens =
    <Key extends RouteKey>(key: Key, ...rest: Rest<Key>) =>
    () => {
      dispatch(openOrCloseDrawer(false))
      navigation.navigate(key, ...rest)
    }
  const openProfile = () => {
    dispatch(openOrCloseDrawer(false))
    dispatch(selectUser(id))
    navigation.navigate('MyUserProfile', undefined, {
      key: 'MyProfile',
      params: { userId: id, hideStatus: true },
    })
  }
  const openHelpDesk = () => {
    dispatch(openOrCloseDrawer(false))
    // Not every server knows the help desk.
    const instead = () => navigation.navigate('Help')
    const open = () =>
      send(() =>
        dispatch(
          request('helpToken', {
            body: {},
            ok: ({ response }) =>
              navigation.navigate('WebPage', {
                url: withQuery(settings.helpDesk, { token: response.token }),
                title: Strings.helpSupport,
              }),
            expired: toastMessage,
            refused: instead,
            end: instead,
            lost: instead,
          }),
        ),
      )
    doIfOnline(open, () => toastError(Strings.offlineMessage))
  }
  const logout = () =>
    ask(logoutQuestion() ?? Strings.logOutMsg, () => send(() => dispatch(logOut())), Strings.logouts, [
      Strings.cancel,
      Strings.ok,
    ])
  /** A swipe down closes the menu, or leads back up in it. */
  const isScrolled = useRef(false)
  const watch = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const isNow = nativeEvent.contentOffset.y > 0
    if (isNow !== isScrolled.current) navigation.setOptions({ gestureEnabled: !isNow })
    isScrolled.current = isNow
  }
  return (
    <View style={styles.screen}>
      <HeardTitle title={Strings.settings} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={Strings.close}
        onPress={() => navigation.goBack()}
        style={{ height: top + 44 }}
      />
      <ScrollView
        onScroll={watch}
        scrollEventThrottle={16}
        style={styles.sheet}
        contentContainerStyle={{ paddingBottom: bottom + 16 }}
      >
        <View style={styles.handle} />
        <PlatformTouchable onPress={openProfile} style={styles.person}>
          <Picture source={profilePic} style={styles.picture} />
          <View style={styles.names}>
            <Text numberOfLines={2} style={text.title}>
              {fullName(profile, 'post')}
            </Text>
            <Text numberOfLines={1} style={text.small}>
              {makeValidUsername(username)}
            </Text>
            {!!parish && <Text style={text.small}>{parish}</Text>}
          </View>
        </PlatformTouchable>
        <View style={styles.buttons}>
          <RoundOutlineTextButton btnText={Strings.editProfile} onPress={opens('ProfileSettings')} />
          <RoundOutlineTextButton
            btnText={isStagingBuild ? Strings.myStagingProfile : Strings.myPersonalProfile}
            onPress={openProfile}
          />
        </View>
        <View style={styles.counts}>
          <CountBoxes id={id} endorsed={known(endorseCount)} friends={known(friendCount)} />
        </View>
        {isParishAccount() && (
          <MenuEntry icon="person-add-outline" label={Strings.Requests} onPress={opens('FriendRequests')} />
        )}
        <MenuEntry icon="map-outline" label={Strings.mapView} onPress={opens('MapViewScreen')} />
        <MenuEntry icon="people-outline" label={Strings.settingMenuGroup} onPress={opens('DiscoverGroups')} />
        <MenuEntry icon="storefront-outline" label={Strings.business} onPress={opens('DiscoverBusiness')} />
        <MenuEntry icon="calendar-outline" label={Strings.Events} onPress={opens('EventsMain')} />
        <MenuEntry icon="chapel" label={Strings.parishFinder} onPress={opens('ParishFinder')} />
        <MenuEntry
          icon="settings-outline"
          label={Strings.settings}
          onPress={opens('Settings', { passwordExists })}
        />
        <MenuEntry icon="help-circle-outline" label={Strings.helpSupport} onPress={openHelpDesk} />
        <MenuEntry icon="log-out-outline" label={Strings.logouts} onPress={logout} />
      </ScrollView>
      <LoadingOverlay visible={isSending} urls={[]} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.veil },
  sheet: {
    flex: 1,
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: AppColors.white,
  },
  handle: {
    alignSelf: 'center',
    width: 44,
    height: 5,
    marginVertical: 12,
    borderRadius: 3,
    backgroundColor: AppColors.line,
  },
  person: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 20 },
  picture: { width: 64, height: 64, borderRadius: 32, backgroundColor: AppColors.line },
  names: { flex: 1, gap: 2 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginTop: 16, paddingHorizontal: 20 },
  counts: { marginBottom: 16 },
})
