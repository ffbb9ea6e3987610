import { useCallback } from 'react'
import { Platform, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { Picture } from '../../../components/pictures/Picture'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { VerifiedName } from '../../../components/VerificationBadge'
import { ageAndMiles } from '../../../lists/cards/details'
import { PagedList } from '../../../lists/paging/PagedList'
import { useOwnList } from '../../../lists/paging/useOwnList'
import type { PageRequest } from '../../../lists/paging/usePagedList'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { share } from '../../../platform/sharing'
import type { UserRecord } from '../../../records/UserRecord'
import { AppSingleToken } from '../../../session/AppSingleToken'
import type { ServerReply } from '../../../types'
import { log } from '../../../utils/log'
import { appPictures } from '../../../utils/pictures/pictures'
import { settings } from '../../../utils/settings'

export interface PartnerChoice {
  partnerId: string
  partnerName: string
}

const nameOf = ({ prefix, name, suffix }: UserRecord) => [prefix, name, suffix].join(' ')

const candidates = (page: PageRequest) => ({
  via: 'basic' as const,
  body: { id: AppSingleToken._id, action: 'partner', ...page },
  rowsOf: ({ response }: ServerReply): UserRecord[] => response.data,
})

const invite = () =>
  share({
    title: Strings.shareWith,
    message: Strings.PEWFOLD,
    url: Platform.OS === 'ios' ? '' : settings.playStorePage,
    subject: Strings.pewfoldAppLink,
  }).catch(error => log('The invitation could not be shared', error))

/** Lets a member name a friend as their partner. */
export function FindPartner({ navigation, route }: ScreenProps<'FindPartner'>) {
  const { updatePartner } = route.params
  const list = useOwnList('friendList', candidates)
  const choose = useCallback(
    (friend: UserRecord) => {
      updatePartner?.({ partnerId: friend._id, partnerName: nameOf(friend) })
      navigation.goBack()
    },
    [navigation, updatePartner],
  )
  const renderRow = useCallback(
    (friend: UserRecord) => <Friend friend={friend} onPress={() => choose(friend)} />,
    [choose],
  )
  return (
    <Screen header="gradient" title={Strings.FindPartner} style={styles.screen}>
      <PagedList
        {...list}
        renderRow={renderRow}
        emptyPicture={appPictures.noPeople}
        emptyTitle={Strings.NoCandidatesInYourFriendList}
        contentContainerStyle={styles.list}
        footer={
          <View style={styles.end}>
            <Text style={styles.or}>{`-${Strings.or}-`}</Text>
            <PlatformTouchable hitSlop={12} onPress={invite}>
              <Text style={styles.invite}>{Strings.seeInvitationApp}</Text>
            </PlatformTouchable>
          </View>
        }
      />
    </Screen>
  )
}

const Friend = ({ friend, onPress }: { friend: UserRecord; onPress: () => void }) => (
  <PlatformTouchable onPress={onPress} style={styles.row}>
    <Picture source={friend.profilePic} style={styles.picture} />
    <View style={styles.texts}>
      <Text numberOfLines={2} style={text.bold}>
        <VerifiedName name={nameOf(friend).trim()} badge={friend.badge} />
      </Text>
      <Text style={text.small}>{ageAndMiles(friend)}</Text>
    </View>
  </PlatformTouchable>
)

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  list: { paddingLeft: 20, paddingRight: 24 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 96,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: AppColors.line,
  },
  picture: { width: 56, height: 56, borderRadius: 15, backgroundColor: AppColors.line },
  texts: { flex: 1, gap: 4 },
  end: { alignItems: 'center', gap: 10, paddingVertical: 24 },
  or: text.small,
  invite: { ...text.bold, color: AppColors.appHeaderTop },
})
