import {
  type ComponentType,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { StyleSheet, TextInput, type TextInputProps } from 'react-native'
import { AppColors } from '../components/AppColors'
import { Icon, type IconName } from '../components/Icon'
import { noOutline } from '../components/noOutline'
import { Pressable } from '../components/Pressable'
import { text } from '../components/textStyles'
import type { NamedFault } from '../utils/firstFault'
import { Faulty, useFault } from './Fault'
import { afterEnter } from './keepFocus'
import { type KeptProps, useKept } from './useKept'

export interface Focusable {
  focus: () => void
}

export interface InputRowProps extends Omit<TextInputProps, 'placeholder'>, Pick<KeptProps, 'keep'> {
  ref?: Ref<Focusable>
  placeholder: string
  icon?: IconName
  /** Takes the place of the text input, with the same properties and a `focus` of its own. */
  Input?: ComponentType<any>
  /** Stands at the right end. */
  mark?: ReactNode
  /** Where the keyboard's last key leads. */
  onNext?: () => void
  /** It leads nowhere further, and closes the keyboard. */
  onDone?: () => void
}

/** An input with its icon and its mark. */
export const InputRow = ({
  ref,
  icon,
  Input = TextInput as ComponentType<any>,
  mark,
  onNext,
  onDone,
  keep,
  ...input
}: InputRowProps) => {
  const own = useRef<Focusable>(null)
  const [isFocused, setIsFocused] = useState(false)
  const fault = useFault()
  const kept = useKept({ ...input, keep })
  const focus = () => own.current?.focus()
  useImperativeHandle(ref, () => ({ focus }))
  const ink = fault ? AppColors.appRed : isFocused ? AppColors.appHeaderTop : AppColors.appText
  return (
    <Pressable
      accessible={false}
      focusable={false}
      tabIndex={-1}
      onPress={focus}
      style={[
        styles.row,
        input.multiline && styles.tall,
        fault && styles.wrong,
        isFocused && styles.focused,
        fault && isFocused && styles.wrongFocused,
      ]}
    >
      {icon && <Icon name={icon} size={20} color={ink} />}
      <Input
        ref={own}
        accessibilityLabel={input.placeholder}
        autoCorrect={!!input.multiline}
        placeholderTextColor={AppColors.appText}
        returnKeyType={onNext ? 'next' : 'done'}
        submitBehavior={input.multiline ? 'newline' : onNext ? 'submit' : 'blurAndSubmit'}
        // iOS takes no text above the keyboard that could scroll by itself.
        scrollEnabled={!input.multiline}
        onSubmitEditing={onNext ?? onDone}
        {...afterEnter}
        {...fault}
        {...input}
        {...kept}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[styles.input, input.multiline && styles.lines, fault && styles.wrongText]}
      />
      {mark}
    </Pressable>
  )
}

export interface FormRow<Name extends string = string>
  extends Omit<InputRowProps, 'ref' | 'value' | 'onChangeText' | 'onNext' | 'onDone'> {
  name: Name
  /** What is wrong with it, told while the user types. */
  warning?: string
  /** The row that the keyboard's next key leads to, when it is not the one below. */
  next?: Name
}

interface Props<Name extends string> {
  rows: FormRow<Name>[]
  values: Record<Name, string>
  /** Stands below its row, which gets the focus. */
  fault?: NamedFault<Name>
  onChange: (name: Name, text: string) => void
  /** The keyboard's last key. */
  onDone?: () => void
}

/** Inputs one below the other. The keyboard leads from one to the next. */
export function FormRows<Name extends string>({ rows, values, fault, onChange, onDone }: Props<Name>) {
  const inputs = useRef<Partial<Record<Name, Focusable | null>>>({})
  useEffect(() => {
    if (fault) inputs.current[fault.name]?.focus()
  }, [fault])
  return rows.map(({ name, next, warning, ...row }, i) => {
    const following = next ?? rows[i + 1]?.name
    return (
      <Faulty key={name} text={fault?.name === name ? fault.text : warning}>
        <InputRow
          ref={made => {
            inputs.current[name] = made
          }}
          onNext={following && (() => inputs.current[following]?.focus())}
          onDone={onDone}
          {...row}
          value={values[name]}
          onChangeText={text => onChange(name, text)}
        />
      </Faulty>
    )
  })
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    marginBottom: 12,
    paddingHorizontal: 16,
    borderRadius: 14,
    borderWidth: 1.5,
    borderColor: AppColors.trasparent,
    backgroundColor: AppColors.ground,
  },
  tall: { minHeight: 108, alignItems: 'stretch' },
  lines: { paddingVertical: 14, textAlignVertical: 'top' },
  focused: { borderColor: AppColors.appHeaderTop, backgroundColor: AppColors.white },
  wrong: { borderColor: AppColors.appRed, backgroundColor: AppColors.appLightRed },
  wrongFocused: { borderColor: AppColors.appRed },
  input: {
    ...text.input,
    ...noOutline,
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    padding: 0,
  },
  wrongText: { color: AppColors.appRed },
})
