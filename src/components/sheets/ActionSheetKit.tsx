import { createContext, type ReactElement, type ReactNode, useContext, useRef, useState } from 'react'
import { Platform, StyleSheet } from 'react-native'
import { Strings } from '../../localization/Strings'
import { IconButton } from '../IconButton'
import { PlaceContext } from '../meantPress'
import { ActionSheet, type ActionSheetProps, SwipeBar } from './ActionSheet'
import { ActionSheetTheme, colors } from './ActionSheetTheme'
import { type ActionRow, ActionsSheetAction } from './ActionsSheetAction'

export { ActionSheet, ActionSheetTheme, ActionsSheetAction, colors, SwipeBar }

export interface SheetAction extends ActionRow {
  key: string
  /**
   * Runs once the sheet has closed. With `shouldWait` or `isAlert` it runs at once and the sheet stays: its
   * first argument turns the row's spinner on, the second turns it off and closes the sheet.
   */
  onPress: (wait: () => void, done: () => void) => unknown
  shouldWait?: boolean
  isAlert?: boolean
  /** Follows an `onPress` that has run after the sheet had closed. */
  onModalHide?: () => void
  /** Shown in place of the usual row. */
  component?: ReactElement
}

/** Safari opens files only for a tap and for what follows it by a timer, not by an animation. */
const isTimed = Platform.OS === 'web'
/** Longer than the sheet takes to close, in milliseconds. */
const closing = 300

const nothing = () => {}
const noActions: SheetAction[] = []

export const ActionsModalContext = createContext({
  isVisible: false,
  openActions: nothing,
  hideActions: nothing,
  actions: noActions,
  setActions: nothing as (actions: SheetAction[]) => void,
})

interface ProviderProps extends Partial<Omit<ActionSheetProps<SheetAction>, 'data' | 'renderItem'>> {
  actions?: SheetAction[]
  children?: ReactNode
}

/** Holds a sheet of actions, and hands what it wraps the means to open it. */
export const ActionsModalProvider = ({ children, actions: given = noActions, ...sheet }: ProviderProps) => {
  const place = useContext(PlaceContext)
  /** Where it was opened. A list hands the place of a row that has gone on to the next one. */
  const [openIn, setOpenIn] = useState<{ place: unknown }>()
  const isVisible = !!openIn && openIn.place === place
  /** A list has a sheet for each row, and few are ever opened. */
  const [isNeeded, setIsNeeded] = useState(false)
  /** Key of the row whose action is at work. */
  const [waiting, setWaiting] = useState<string>()
  /** Rows that stand in for the given ones until others are given. */
  const [replaced, setReplaced] = useState({ given: noActions, by: noActions })
  /** The action that runs once the sheet has closed. */
  const chosen = useRef<SheetAction>(undefined)

  const hideActions = () => setOpenIn(undefined)
  const done = () => {
    setWaiting(undefined)
    hideActions()
  }
  const press = (action: SheetAction) => {
    if (action.shouldWait || action.isAlert) return action.onPress(() => setWaiting(action.key), done)
    chosen.current = action
    hideActions()
    if (isTimed) setTimeout(runChosen, closing)
  }
  const runChosen = async () => {
    const action = chosen.current
    chosen.current = undefined
    await action?.onPress(nothing, nothing)
    action?.onModalHide?.()
  }

  const actions =
    replaced.given === given
      ? replaced.by
      : given.map(action => ({ ...action, onPress: () => press(action) }))
  const context = {
    isVisible,
    openActions: () => {
      chosen.current = undefined
      setIsNeeded(true)
      setOpenIn({ place })
    },
    hideActions,
    actions,
    setActions: (by: SheetAction[]) => setReplaced({ given, by }),
  }
  return (
    <ActionsModalContext.Provider value={context}>
      {children}
      {isNeeded && (
        <ActionSheet
          contentBackground={colors.white}
          {...sheet}
          isVisible={isVisible}
          onClose={hideActions}
          onModalHide={isTimed ? undefined : runChosen}
          data={actions}
          renderItem={({ item: { key, component, onPress, ...action } }) =>
            component ?? (
              <ActionsSheetAction
                containerStyle={styles.row}
                {...action}
                onPress={() => onPress(nothing, nothing)}
                showLoading={key === waiting}
              />
            )
          }
        />
      )}
    </ActionsModalContext.Provider>
  )
}

interface MoreActionsProps extends Omit<ProviderProps, 'children'> {
  /** Draws what opens the sheet, in place of the three dots. */
  customButton?: (openActions: () => void) => ReactNode
}

const Trigger = ({ customButton }: Pick<MoreActionsProps, 'customButton'>) => {
  const { openActions } = useContext(ActionsModalContext)
  if (customButton) return customButton(openActions)
  return <IconButton icon="ellipsis-vertical" label={Strings.more} onPress={openActions} />
}

/** A button that opens a sheet of actions. */
export const MoreActions = ({ customButton, ...provider }: MoreActionsProps) => (
  <ActionsModalProvider {...provider}>
    <Trigger customButton={customButton} />
  </ActionsModalProvider>
)

const styles = StyleSheet.create({ row: { marginHorizontal: 16 } })
