import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { MenuEntry } from '../../components/MenuEntry'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Picture } from '../../components/pictures/Picture'
import { useInsets } from '../../components/screen/useInsets'
import { RoundOutlineTextButton } from '../../components/TextButton'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { openOrCloseDrawer } from '../../navigation/drawer'
import type { RouteKey } from '../../navigation/navigators'
import type { ParamsOf, Rest } from '../../navigation/RouteParams'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { isStagingBuild } from '../../network/ApiEndpoints'
import { request, silent } from '../../network/request'
import { AppSingleToken } from '../../session/AppSingleToken'
import { useAppDispatch, useAppSelector } from '../../store/AppStore'
import { useAppEvent } from '../../utils/hooks'
import { showDialog } from '../../utils/notices'
import { fullName } from '../../utils/people'
import { makeValidUsername } from '../../utils/texts'
import { defaultParish, useOwnProfile } from '../shell/ownProfile'
import { getFriendEndorseCount, logoutApiDispatch } from './AccountActions'
import { selectUser } from './UserProfileActions'

/** The account menu: the user, where to go, and the way out. It rises over the screen that was open. */
export function SettingMenu({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch()
  const { top, bottom } = useInsets()
  const profile = useOwnProfile()
  const { endorseCount, friendCount } = useAppSelector(state => state.settingsReducer)
  const [parish] = useState(defaultParish)
  const [passwordExists, setPasswordExists] = useState<boolean | null>(null)
  const { _id: id, username } = AppSingleToken

  const checkPassword = useCallback(async () => {
    const { reply } = await dispatch(request('checkPassword', { body: {}, loader: 'none', ...silent }))
    setPasswordExists(reply.response?.passwordExists ?? null)
  }, [dispatch])
  useEffect(() => {
    checkPassword()
  }, [checkPassword])
  useAppEvent('passwordChecker', checkPassword)
  useFocusEffect(
    useCallback(() => {
      dispatch(getFriendEndorseCount())
    }, [dispatch]),
  )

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
  const logout = () =>
    showDialog({
      title: Strings.logouts,
      text: Strings.logOutMsg,
      buttons: [
        { text: Strings.cancel, isCancel: true },
        { text: Strings.ok, onPress: () => dispatch(logoutApiDispatch()) },
      ],
    })
  const count = (number: number, word: string, params: ParamsOf<'UsersList'>) => (
    <PlatformTouchable onPress={() => navigation.push('UsersList', { id, ...params })} style={styles.count}>
      <Text style={text.bold}>{number}</Text>
      <Text style={text.small}>{word.toLowerCase()}</Text>
    </PlatformTouchable>
  )
  return (
    <View style={styles.screen}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={Strings.close}
        onPress={() => navigation.goBack()}
        style={{ height: top + 30 }}
      />
      <ScrollView style={styles.sheet} contentContainerStyle={{ paddingBottom: bottom + 16 }}>
        <View style={styles.handle} />
        <PlatformTouchable onPress={openProfile} style={styles.person}>
          <Picture source={profile.profilePic || AppSingleToken.profilePic} style={styles.picture} />
          <View style={styles.names}>
            <Text numberOfLines={1} style={text.title}>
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
          {count(endorseCount, Strings.endorsements, { title: 'endorsements' })}
          {count(friendCount, Strings.friends, { title: 'friends', type: 'userProfile' })}
        </View>
        <MenuEntry icon="map-outline" label={Strings.mapView} onPress={opens('MapViewScreen')} />
        <MenuEntry icon="people-outline" label={Strings.settingMenuGroup} onPress={opens('DiscoverGroups')} />
        <MenuEntry icon="storefront-outline" label={Strings.business} onPress={opens('DiscoverBusiness')} />
        <MenuEntry icon="chapel" label={Strings.parishFinder} onPress={opens('ParishFinder')} />
        <MenuEntry
          icon="settings-outline"
          label={Strings.settings}
          onPress={opens('Settings', { passwordExists })}
        />
        <MenuEntry icon="help-circle-outline" label={Strings.helpSupport} onPress={opens('Help')} />
        <MenuEntry icon="log-out-outline" label={Strings.logouts} onPress={logout} />
      </ScrollView>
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
  counts: { flexDirection: 'row', gap: 12, marginVertical: 16, paddingHorizontal: 20 },
  count: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 10,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: AppColors.ground,
  },
})
