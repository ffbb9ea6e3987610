import { useState } from 'react'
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
import { text } from '../components/textStyles'
import { EllipsisText } from '../components/texts/EllipsisText'
import { Strings } from '../localization/Strings'
import type { LinkButton } from '../records/PageRecord'
import { showDialog } from '../utils/notices'
import { checkValidUrlNew, withScheme } from '../utils/webAddresses'
import { Fault } from './Fault'
import { FormRows } from './FormRows'

export const linkButtonColors = [
  'green',
  AppColors.appYellowButton,
  AppColors.appHeaderBottom,
  'firebrick',
  'dodgerblue',
  'black',
  'salmon',
  AppColors.appHeaderTop,
  'magenta',
  'cyan',
] as const

interface Props {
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
  headingStyle?: StyleProp<TextStyle>
}

const blank: LinkButton = { btnName: '', btnUrl: '', btnColor: linkButtonColors[0] }

const faultOf = ({ btnName, btnUrl }: LinkButton) => {
  if (!btnName.trim()) return Strings.writeANameForBtn
  if (!btnUrl.trim()) return Strings.typeAUrl
  return checkValidUrlNew(btnUrl.trim()) ? undefined : Strings.invalidURLs
}
const cleaned = ({ btnName, btnUrl, btnColor }: LinkButton): LinkButton => ({
  btnName: btnName.trim(),
  btnUrl: withScheme(btnUrl),
  btnColor,
})

/** Composes the list of link buttons that a form saves. */
export const LinkButtonsEditor = ({
  name,
  url,
  color,
  buttonList,
  callBack,
  onDraft,
  headingStyle,
}: Props) => {
  const [draft, setDraft] = useState<LinkButton>({
    btnName: name ?? '',
    btnUrl: url ?? '',
    btnColor: color || blank.btnColor,
  })
  const [buttons, setButtons] = useState(buttonList ?? [])
  const [hadButtons] = useState(buttons.length > 0)
  const [fault, setFault] = useState<string>()
  const hold = (next: LinkButton, list = buttons) => {
    setDraft(next)
    setButtons(list)
    setFault(undefined)
    if (list !== buttons) callBack(list)
    const isBegun = next.btnName.trim() || next.btnUrl.trim()
    onDraft?.(isBegun ? { value: [...list, cleaned(next)], fault: faultOf(next) } : undefined)
  }
  const edit = (change: Partial<LinkButton>) => hold({ ...draft, ...change })

  const add = () => {
    const wrong = faultOf(draft)
    if (wrong) return setFault(wrong)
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

  return (
    <View style={styles.editor}>
      <Text style={[styles.heading, headingStyle]}>{Strings.btns}</Text>
      <FormRows
        rows={[
          { name: 'btnName', placeholder: Strings.enterBtnName },
          {
            name: 'btnUrl',
            placeholder: Strings.enterBtnUrl,
            autoCapitalize: 'none',
            keyboardType: 'url',
          },
        ]}
        values={draft}
        onChange={(field, typed) => edit({ [field]: typed })}
      />
      <Fault text={fault} />
      <Text style={styles.heading}>{Strings.chooseAButtonColor}</Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.wide}
        contentContainerStyle={styles.palette}
      >
        {linkButtonColors.map(btnColor => (
          <PlatformTouchable
            key={btnColor}
            accessibilityRole="radio"
            accessibilityLabel={btnColor}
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
  actions: { flexDirection: 'row', gap: 12 },
  add: { flex: 1, backgroundColor: AppColors.appTheme },
  clear: { flex: 1, backgroundColor: AppColors.ground },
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
