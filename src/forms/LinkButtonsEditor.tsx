import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { AppColors } from '../components/AppColors'
import { Icon } from '../components/Icon'
import { IconButton } from '../components/IconButton'
import { PlatformTouchable } from '../components/PlatformTouchable'
import { text, textScale } from '../components/textStyles'
import { EllipsisText } from '../components/texts/EllipsisText'
import { type StringKey, Strings } from '../localization/Strings'
import type { LinkButton } from '../records/PageRecord'
import { firstFault } from '../utils/firstFault'
import { showDialog } from '../utils/notices'
import { checkValidUrlNew, withScheme } from '../utils/webAddresses'
import { Faulty } from './Fault'
import { type Focusable, InputRow, type InputRowProps } from './FormRows'

const colourNames = {
  green: 'colourGreen',
  [AppColors.appYellowButton]: 'colourYellow',
  [AppColors.appHeaderBottom]: 'colourPurple',
  firebrick: 'colourRed',
  dodgerblue: 'colourBlue',
  black: 'colourBlack',
  salmon: 'colourSalmon',
  [AppColors.appHeaderTop]: 'colourViolet',
  magenta: 'colourMagenta',
  cyan: 'colourCyan',
} satisfies Record<string, StringKey>
export const linkButtonColors = Object.keys(colourNames) as (keyof typeof colourNames)[]

interface Props {
  ref?: Ref<Focusable>
  /** What the inputs start with. */
  name?: string
  url?: string
  color?: string
  /** The buttons there are already; later changes are not taken over. */
  buttonList?: LinkButton[]
  /** Hears the whole new list after every change. */
  callBack: (buttons: LinkButton[]) => void
  /** Hears of the button in the inputs, which has not been added yet, and of what is wrong with it. */
  onDraft?: (draft?: { value: LinkButton[]; fault?: string }) => void
  /** What the form says is wrong. It stands at the input that it is about. */
  fault?: string
  headingStyle?: StyleProp<TextStyle>
}

const blank: LinkButton = { btnName: '', btnUrl: '', btnColor: linkButtonColors[0] }

const faultOf = ({ btnName, btnUrl }: LinkButton) =>
  firstFault([
    ['btnName', !btnName.trim(), Strings.writeANameForBtn],
    ['btnUrl', !btnUrl.trim(), Strings.typeAUrl],
    ['btnUrl', !checkValidUrlNew(btnUrl.trim()), Strings.invalidURLs],
  ])
const isBegun = ({ btnName, btnUrl }: LinkButton) => !!btnName.trim() || !!btnUrl.trim()
const cleaned = ({ btnName, btnUrl, btnColor }: LinkButton): LinkButton => ({
  btnName: btnName.trim(),
  btnUrl: withScheme(btnUrl),
  btnColor,
})

/** Composes the list of link buttons that a form saves. */
export const LinkButtonsEditor = ({
  ref,
  name,
  url,
  color,
  buttonList,
  callBack,
  onDraft,
  fault,
  headingStyle,
}: Props) => {
  const [draft, setDraft] = useState<LinkButton>({
    btnName: name ?? '',
    btnUrl: url ?? '',
    btnColor: color || blank.btnColor,
  })
  const [buttons, setButtons] = useState(buttonList ?? [])
  const [hadButtons] = useState(buttons.length > 0)
  /** Adding it was tried. */
  const [isTold, setIsTold] = useState(false)
  const inputs = { btnName: useRef<Focusable>(null), btnUrl: useRef<Focusable>(null) }
  const wrong = faultOf(draft)
  const focus = () => inputs[wrong?.name ?? 'btnName'].current?.focus()
  useImperativeHandle(ref, () => ({ focus }))
  const hold = (next: LinkButton, list = buttons) => {
    setDraft(next)
    setButtons(list)
    setIsTold(false)
    if (list !== buttons) callBack(list)
    onDraft?.(isBegun(next) ? { value: [...list, cleaned(next)], fault: faultOf(next)?.text } : undefined)
  }
  const edit = (change: Partial<LinkButton>) => hold({ ...draft, ...change })

  const add = () => {
    if (wrong) {
      setIsTold(true)
      return focus()
    }
    hold(blank, [...buttons, cleaned(draft)])
  }

  const clearAll = () => {
    if (hadButtons) showDialog({ title: Strings.notee, text: Strings.clickTheUpdateToDelAllbtns })
    hold(blank, [])
  }
  const clear = () => {
    if (!buttons.length) return hold(blank)
    showDialog({
      text: Strings.youWatnTodelAllSaveBtns,
      buttons: [
        { text: Strings.yesClearEvertyhing, onPress: clearAll },
        { text: Strings.noJustClearTheInputFields, onPress: () => hold(blank) },
      ],
    })
  }

  const isOfDraft = isTold || (!!fault && isBegun(draft))
  const input = (name: 'btnName' | 'btnUrl', placeholder: string, props?: Partial<InputRowProps>) => (
    <Faulty text={isOfDraft && wrong?.name === name ? wrong.text : undefined}>
      <InputRow
        ref={inputs[name]}
        placeholder={placeholder}
        {...props}
        value={draft[name]}
        onChangeText={typed => edit({ [name]: typed })}
      />
    </Faulty>
  )
  return (
    <View style={styles.editor}>
      <Text style={[styles.heading, headingStyle]}>{Strings.btns}</Text>
      {input('btnName', Strings.enterBtnName, { onNext: () => inputs.btnUrl.current?.focus() })}
      {input('btnUrl', Strings.enterBtnUrl, { autoCapitalize: 'none', keyboardType: 'url' })}
      <Faulty text={isOfDraft ? undefined : fault} />
      <Text style={styles.heading}>{Strings.chooseAButtonColor}</Text>
      <ScrollView
        horizontal
        accessibilityRole="radiogroup"
        accessibilityLabel={Strings.chooseAButtonColor}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.wide}
        contentContainerStyle={styles.palette}
      >
        {linkButtonColors.map(btnColor => (
          <PlatformTouchable
            key={btnColor}
            accessibilityRole="radio"
            accessibilityLabel={String(Strings[colourNames[btnColor]])}
            aria-checked={btnColor === draft.btnColor}
            onPress={() => edit({ btnColor })}
            style={[styles.color, { backgroundColor: btnColor }]}
          >
            {btnColor === draft.btnColor && <Icon name="checkmark" color={AppColors.white} />}
          </PlatformTouchable>
        ))}
      </ScrollView>
      <View style={[styles.button, styles.preview, { backgroundColor: draft.btnColor }]}>
        <EllipsisText style={[styles.buttonText, styles.white]}>
          {draft.btnName || Strings.BUTTON_NAME}
        </EllipsisText>
      </View>
      <View style={styles.actions}>
        <Action text={Strings.addBtn} look={styles.add} color={styles.white} onPress={add} />
        <Action text={Strings.clearData} look={styles.clear} onPress={clear} />
      </View>
      {buttons.length > 0 && (
        <View style={styles.saved}>
          {buttons.map((button, position) => (
            <View key={position} style={[styles.bar, { backgroundColor: button.btnColor }]}>
              <EllipsisText style={styles.barText}>{button.btnName}</EllipsisText>
              <IconButton
                icon="close-circle"
                label={`${Strings.delete} ${button.btnName}`}
                size={22}
                color={AppColors.white}
                hitSlop={{ top: 11, bottom: 11, left: 12, right: 10 }}
                onPress={() =>
                  hold(
                    draft,
                    buttons.filter((_, i) => i !== position),
                  )
                }
                style={styles.cross}
              />
            </View>
          ))}
        </View>
      )}
    </View>
  )
}

interface ActionProps {
  text: string
  look: ViewStyle
  color?: TextStyle
  onPress: () => void
}
const Action = ({ text, look, color, onPress }: ActionProps) => (
  <PlatformTouchable onPress={onPress} style={[styles.button, look]}>
    <EllipsisText style={[styles.buttonText, color]}>{text}</EllipsisText>
  </PlatformTouchable>
)

/** Side by side, or one below the other where the words need it. */
const share = { flexGrow: 1, flexBasis: 120 * textScale }

const styles = StyleSheet.create({
  editor: { backgroundColor: AppColors.white },
  heading: { ...text.smallBold, marginVertical: 6 },
  white: { color: AppColors.white },
  /** Up to the edges of the screen. */
  wide: { marginHorizontal: -20 },
  palette: { gap: 12, paddingVertical: 12, paddingHorizontal: 20 },
  color: {
    width: 44,
    height: 44,
    borderRadius: 22,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  button: {
    width: '36%',
    minHeight: 44,
    borderRadius: 12,
    overflow: 'hidden',
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttonText: { ...text.small, color: AppColors.headerContent },
  preview: { width: 'auto', minWidth: '36%', maxWidth: '90%', alignSelf: 'center', marginVertical: 12 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  add: { ...share, backgroundColor: AppColors.appTheme },
  clear: { ...share, backgroundColor: AppColors.ground },
  saved: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 20 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    minWidth: '31%',
    maxWidth: '90%',
    borderRadius: 12,
    overflow: 'hidden',
  },
  barText: { ...text.bold, flex: 1, marginLeft: 12, color: AppColors.white, textAlign: 'center' },
  cross: { paddingHorizontal: 8 },
})
