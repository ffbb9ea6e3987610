import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { PopUp } from '../../../components/sheets/PopUp'
import { RoundOutlineTextButton, RoundTextButton } from '../../../components/TextButton'
import { text } from '../../../components/textStyles'
import { Faulty } from '../../../forms/Fault'
import { InputRow } from '../../../forms/FormRows'
import { Strings } from '../../../localization/Strings'
import { useIsThere } from '../../../utils/hooks'
import { useSending } from '../../../utils/useSending'
import { reported } from '../core/reported'

const longestName = 24
export const cutName = (name: string) => name.slice(0, longestName)

interface Props {
  name: string
  onChange: (name: string) => void
  button: string
  /** Nothing is saved without a name. */
  isNeeded?: boolean
  /** Why the database may not allow it. */
  refusal?: string
  /** The dialog stays open, with what was typed, when this fails. */
  save: () => Promise<unknown>
  close: () => void
}

/** Asks what a group shall be called. */
export const RoomNameDialog = ({ name, onChange, button, isNeeded, refusal, save, close }: Props) => {
  const [isTooLong, setIsTooLong] = useState(false)
  const { isSending, send } = useSending()
  const type = (typed: string) => {
    setIsTooLong(typed.length > longestName)
    if (typed.length <= longestName) onChange(typed)
  }
  const isThere = useIsThere()
  const take = async () => {
    const isSaved = await send(() => reported(save(), refusal))
    if (isSaved && isThere.current) close()
  }
  return (
    <PopUp onClose={close}>
      <Text accessibilityRole="header" style={styles.title}>
        {Strings.groupName}
      </Text>
      <Faulty text={isTooLong ? Strings.inputLimit : undefined}>
        <InputRow autoFocus placeholder={Strings.groupName} value={name} onChangeText={type} />
      </Faulty>
      <View style={styles.buttons}>
        <RoundOutlineTextButton btnText={Strings.cancel.toUpperCase()} onPress={close} />
        <RoundTextButton
          btnText={button.toUpperCase()}
          disabled={isSending || (isNeeded && !name.trim())}
          onPress={take}
        />
      </View>
    </PopUp>
  )
}

const styles = StyleSheet.create({
  title: { ...text.title, marginBottom: 14 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 10 },
})
