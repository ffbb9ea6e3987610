import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Picture } from '../../../components/pictures/Picture'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { ListBody } from '../../../lists/ListScreen'
import { useListRows } from '../../../lists/useListRows'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { SettingRows } from '../../../settings/SettingRows'
import { useAppEvent } from '../../../utils/hooks'
import { showDialog, showWorking } from '../../../utils/notices'
import { leaveGroup, renameGroup } from '../core/groups'
import { reported } from '../core/reported'
import { useGroup } from '../core/useGroup'
import { members } from './members'
import { cutName, RoomNameDialog } from './RoomNameDialog'

declare module '../../../utils/AppEventBus' {
  interface AppEvents {
    groupMemberListListener: undefined
  }
}

/** A group's name and people. Who runs it changes them, the others may leave. */
export const ChatGroupDetails = ({ route, navigation }: ScreenProps<'ChatGroupDetails'>) => {
  const [about] = useState(route.params)
  const { chatRoomId } = about
  const isLeaving = useRef(false)
  const {
    name: title,
    ids,
    isAdmin,
    isKnown,
  } = useGroup(chatRoomId, about.groupName, () => isLeaving.current || navigation.goBack())
  const [name, setName] = useState<string>()
  const list = useListRows(members, about)
  useAppEvent('groupMemberListListener', list.reload)
  const shown = useRef('')
  const now = ids.join()
  // biome-ignore lint/correctness/useExhaustiveDependencies: when somebody has come or gone
  useEffect(() => {
    if (shown.current) list.reload()
    shown.current = now
  }, [now])

  const leave = async () => {
    isLeaving.current = true
    // The room below closes with this screen.
    if (await showWorking(reported(leaveGroup(chatRoomId)))) navigation.goBack(2)
    else isLeaving.current = false
  }
  const askToLeave = () =>
    showDialog({
      title: Strings.leaveConversation,
      text: Strings.areYouSure,
      buttons: [
        { text: Strings.noAnswer, isCancel: true },
        { text: Strings.yes, onPress: leave },
      ],
    })
  const rows = isAdmin
    ? ([
        { title: Strings.changeName, icon: 'create-outline', opens: () => setName(cutName(title)) },
        {
          title: Strings.addMember,
          icon: 'person-add-outline',
          opens: () => navigation.navigate('AddChat', { chatRoomId, groupMember: ids }),
        },
        {
          title: Strings.removeMember,
          icon: 'person-remove-outline',
          opens: () => navigation.navigate('RemoveChat', { chatRoomId }),
        },
      ] as const)
    : ([{ title: Strings.leaveConversation, icon: 'exit-outline', opens: askToLeave }] as const)
  const head = (
    <View style={styles.head}>
      <View style={styles.pictures}>
        {[0, 1, 2].map(i => (
          <Picture
            key={i}
            source={list.rows[i]?.profilePic}
            kind="person"
            style={[styles.picture, i === 1 && styles.middle]}
          />
        ))}
      </View>
      <Text accessibilityRole="header" style={styles.name}>
        {title}
      </Text>
      {isKnown && <SettingRows rows={rows} />}
      <Text accessibilityRole="header" style={styles.members}>
        {Strings.members}
      </Text>
    </View>
  )
  return (
    <Screen title={Strings.details}>
      <ListBody form={{ ...members, above: () => head }} about={about} list={list} />
      {name !== undefined && (
        <RoomNameDialog
          name={name}
          onChange={setName}
          button={Strings.save}
          save={() => renameGroup(chatRoomId, name)}
          close={() => setName(undefined)}
        />
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  head: { paddingTop: 24, backgroundColor: AppColors.white },
  pictures: { flexDirection: 'row', justifyContent: 'center' },
  picture: {
    width: 64,
    height: 64,
    marginHorizontal: -8,
    borderRadius: 32,
    borderWidth: 2,
    borderColor: AppColors.white,
    backgroundColor: AppColors.line,
  },
  middle: { zIndex: 1 },
  name: { ...text.title, marginVertical: 14, paddingHorizontal: 20, textAlign: 'center' },
  members: { ...text.bold, paddingHorizontal: 20, paddingTop: 20, paddingBottom: 10 },
})
