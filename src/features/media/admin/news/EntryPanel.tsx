import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../../components/AppColors'
import { MainButton } from '../../../../components/MainButton'
import { BottomPanel } from '../../../../components/sheets/BottomPanel'
import { OutlineTextButton } from '../../../../components/TextButton'
import { PillBar } from '../../../../components/tabs/PillBar'
import { text } from '../../../../components/textStyles'
import { Faulty } from '../../../../forms/Fault'
import { InputRow } from '../../../../forms/FormRows'
import { Strings } from '../../../../localization/Strings'
import type { Answer } from '../../../../network/request'
import { useAppDispatch } from '../../../../store/AppStore'
import type { AppThunk } from '../../../../store/actions'
import { useIsThere } from '../../../../utils/hooks'
import { useSending } from '../../../../utils/useSending'

interface EntryKind {
  /** What it is called beside the others. */
  name?: string
  label: string
  hint?: string
  isRight: (typed: string) => boolean
  /** Said when it is not. */
  fault: string
  save: (typed: string) => AppThunk<Promise<Answer>>
}

/** One line to type, and what becomes of it. */
export interface Entry {
  title: string
  button: string
  start?: string
  /** Of several, the user chooses one. */
  kinds: readonly EntryKind[]
}

/** What a button opens: a line to type, or a screen. */
export type Opens = Entry | (() => void)

interface Props {
  entry: Entry
  isOpen: boolean
  close: () => void
}

/** Takes a line of text over the dimmed screen. It closes once the server has taken it. */
export const EntryPanel = ({ entry, isOpen, close }: Props) => {
  const { title, button, start = '', kinds } = entry
  const dispatch = useAppDispatch()
  const { isSending, send } = useSending()
  const isThere = useIsThere()
  const [place, setPlace] = useState(0)
  const [typed, setTyped] = useState(start)
  const [fault, setFault] = useState<string>()
  const kind = kinds[place]
  const save = () =>
    kind.isRight(typed)
      ? send(async () => {
          const { outcome } = await dispatch(kind.save(typed))
          if (outcome === 'ok' && isThere.current) close()
        })
      : setFault(kind.fault)
  return (
    <BottomPanel isVisible={isOpen} onClose={close} style={styles.panel}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {kinds.length > 1 && (
        <PillBar
          pills={kinds.map(({ name = '' }, i) => ({
            label: name,
            isCurrent: i === place,
            onPress: () => {
              setPlace(i)
              setFault(undefined)
            },
          }))}
        />
      )}
      <View style={styles.body}>
        <Text style={styles.label}>{kind.label}</Text>
        <Faulty text={fault}>
          <InputRow
            placeholder={kind.hint ?? kind.label}
            accessibilityLabel={kind.label}
            autoFocus
            value={typed}
            onChangeText={next => {
              setTyped(next)
              setFault(undefined)
            }}
            onDone={save}
          />
        </Faulty>
        <MainButton text={button.toUpperCase()} disabled={isSending} onPress={save} />
        <OutlineTextButton btnText={Strings.cancelBtn} onPress={close} />
      </View>
    </BottomPanel>
  )
}

const styles = StyleSheet.create({
  panel: { backgroundColor: AppColors.white },
  title: { ...text.title, padding: 20, textAlign: 'center' },
  body: { gap: 10, paddingHorizontal: 20, paddingBottom: 20 },
  label: { ...text.smallBold, marginBottom: -4 },
})
