import type { ComponentProps } from 'react'
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { orReload } from '../network/orReload'
import type { Answer } from '../network/request'
import { useAppDispatch } from '../store/AppStore'
import type { AppThunk } from '../store/actions'
import { askFirst } from '../utils/ask'
import { showWorking } from '../utils/notices'
import { useSending } from '../utils/useSending'
import { AppColors } from './AppColors'
import { Icon, type IconName } from './Icon'
import { PlatformTouchable } from './PlatformTouchable'
import { MoreActions } from './sheets/ActionSheetKit'
import { text } from './textStyles'

/** What a button of a card says, and what a press does, after a question where there is one. */
export interface CardButton {
  icon: IconName
  text: string
  isMain?: boolean
  question?: string
  send?: () => AppThunk<Promise<Answer>>
  /** Opens a screen instead. */
  open?: () => void
}

/** Does what a button is for, one thing at a time. */
const usePress = (reload = () => {}, show = <Result,>(work: Promise<Result>) => work) => {
  const dispatch = useAppDispatch()
  const sending = useSending()
  const press = ({ question, send, open }: CardButton) => {
    if (open) return open()
    if (!send) return
    askFirst(question, () => sending.send(() => show(dispatch(orReload(send(), reload)))))
  }
  return { press, isSending: sending.isSending }
}

interface Renewed {
  /** Asks for what the card shows anew, after a press that was refused or got lost. */
  reload?: () => void
}

/** Without `send` and `open` it only tells. */
const Button = ({ reload, ...button }: CardButton & Renewed) => {
  const { icon, text: words, isMain, send, open } = button
  const { press, isSending } = usePress(reload)
  return (
    <PlatformTouchable
      aria-busy={isSending}
      disabled={isSending || (!send && !open)}
      onPress={() => press(button)}
      style={[styles.button, isMain && styles.main]}
    >
      {isSending ? (
        <ActivityIndicator size={18} color={isMain ? AppColors.white : AppColors.appTheme} />
      ) : (
        <Icon name={icon} size={18} color={isMain ? AppColors.white : undefined} />
      )}
      <Text numberOfLines={2} style={[text.smallBold, isMain && styles.mainText]}>
        {words}
      </Text>
    </PlatformTouchable>
  )
}

/** What one can do with the page or the person on a card, side by side. */
export const CardButtons = ({ buttons, reload }: { buttons: readonly CardButton[] } & Renewed) =>
  buttons.length > 0 && (
    <View style={styles.buttons}>
      {buttons.map((button, place) => (
        // Its icon may change with what it does next, while its request still runs.
        <Button key={place} {...button} reload={reload} />
      ))}
    </View>
  )

interface MenuProps extends Renewed, Pick<ComponentProps<typeof MoreActions>, 'customButton'> {
  entries: readonly CardButton[]
}

/** The same behind three dots. */
export const CardMenu = ({ entries, customButton, reload }: MenuProps) => {
  const { press } = usePress(reload, showWorking)
  return (
    <MoreActions
      customButton={customButton}
      actions={entries.map(entry => ({
        key: entry.text,
        label: entry.text,
        icon: { name: entry.icon },
        onPress: () => press(entry),
      }))}
    />
  )
}

const styles = StyleSheet.create({
  buttons: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 12,
    marginTop: 16,
    paddingHorizontal: 20,
  },
  /** Grows from the length of its text: some are long. */
  button: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 22,
    overflow: 'hidden',
    backgroundColor: AppColors.line,
  },
  main: { backgroundColor: AppColors.appHeaderTop },
  mainText: { color: AppColors.white },
})
