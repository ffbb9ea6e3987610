import { useRef, useState } from 'react'
import type { PickForm } from '../../../lists/listForm'
import { PickScreen } from '../../../lists/PickScreen'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import type { UserRecord } from '../../../records/UserRecord'
import { foundGroup } from '../core/groups'
import { openChat } from '../openChat'
import { areReached, asRequest } from './asked'
import { category, people } from './findPeople'
import { chatPeople } from './lists'
import { RoomNameDialog } from './RoomNameDialog'

/** Leads to a conversation with one person, or to a new group of several. */
const NewChat = (props: ScreenProps) => {
  const [group, setGroup] = useState<UserRecord[]>()
  const [name, setName] = useState('')
  const [form] = useState(
    (): PickForm<UserRecord, unknown> => ({
      ...people,
      title: () => Strings.friends,
      details: category,
      stays: true,
      button: () => Strings.addMembers,
      take: chosen =>
        asRequest(async () => {
          if (chosen.length === 1) openChat(chosen[0])
          else if (await areReached(chosen)) setGroup(chosen)
        }),
    }),
  )
  const asked = useRef(group)
  asked.current = group
  const found = async () => {
    const reciever = await foundGroup(name, group ?? [])
    // Whoever has closed the dialog meanwhile is elsewhere by now.
    if (asked.current === group) props.navigation.push('ChatPage', { reciever, chatType: 'chatConnect' })
  }
  return (
    <>
      <PickScreen form={form} {...props} />
      {group && (
        <RoomNameDialog
          isNeeded
          name={name}
          onChange={setName}
          button={Strings.go}
          // Whoever has blocked the user was told of before.
          refusal={Strings.waitForGroup}
          save={found}
          close={() => setGroup(undefined)}
        />
      )}
    </>
  )
}

/** With the room of a group, those who are picked join it. */
export const StartChat = (props: ScreenProps) =>
  props.route.params.chatRoomId ? <chatPeople.AddChat {...props} /> : <NewChat {...props} />
