import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Screen } from '../../../components/screen/Screen'
import { RoundOutlineTextButton, RoundTextButton } from '../../../components/TextButton'
import { InputRow } from '../../../forms/FormRows'
import { SearchBox } from '../../../forms/inputs/SearchBox'
import { ListBody } from '../../../lists/ListScreen'
import { useListRows } from '../../../lists/useListRows'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import type { UserRecord } from '../../../records/UserRecord'
import { fullName } from '../../../utils/people'
import { newKey } from '../core/database'
import { roomOf } from '../core/kinds'
import { send } from '../core/messages'
import { reported } from '../core/reported'
import { recieverOf } from '../openChat'
import { areReached } from './asked'
import { connected, people } from './findPeople'

/** Who has got the message. It counts as sent until that has failed. */
const useSent = (text: string) => {
  const [sentTo, setSentTo] = useState<string[]>([])
  const sendTo = async (person: UserRecord) => {
    const room = roomOf({ reciever: recieverOf(person, 'direct'), chatType: 'chatConnect' })
    let isSent = false
    const work = async () => {
      if (!(await areReached([person]))) return
      await send(room, text, await newKey())
      isSent = true
    }
    setSentTo(ids => [...ids, person._id])
    await reported(work())
    if (!isSent) setSentTo(ids => ids.filter(id => id !== person._id))
  }
  return { sentTo, sendTo }
}

/** Sends the link of a page to one person after the other. */
export const ChatInvite = ({ route: { params } }: ScreenProps<'ChatInvite'>) => {
  const [typed, setTyped] = useState('')
  const [note, setNote] = useState<string>()
  const list = useListRows(people, params, typed)
  const { sentTo, sendTo } = useSent(note === undefined ? params.pageUrl : `${params.pageUrl}\n${note}`)

  const sendButton = (person: UserRecord) => {
    const isSent = sentTo.includes(person._id)
    const text = isSent ? Strings.sent : Strings.send
    const Button = isSent ? RoundOutlineTextButton : RoundTextButton
    return (
      <Button
        btnText={isSent ? `✓ ${text}` : text}
        label={`${text} ${fullName(person)}`}
        disabled={isSent}
        onPress={() => sendTo(person)}
      />
    )
  }
  return (
    <Screen title={Strings.share} aboveKeyboard>
      <SearchBox value={typed} onChange={setTyped} />
      <View style={styles.note}>
        <InputRow
          icon="create-outline"
          placeholder={`${Strings.writeMessage}...`}
          value={note ?? ''}
          onChangeText={setNote}
        />
      </View>
      <ListBody
        form={{ ...people, details: connected, isClosed: true, controls: sendButton }}
        about={params}
        list={list}
        searched={typed.trim()}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  note: { paddingHorizontal: 16, backgroundColor: AppColors.white },
})
