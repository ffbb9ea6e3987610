import {
  type ComponentType,
  Fragment,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { Pressable, StyleSheet, TextInput, type TextInputProps } from 'react-native'
import { AppColors } from '../components/AppColors'
import { Icon, type IconName } from '../components/Icon'
import { noOutline } from '../components/noOutline'
import { text } from '../components/textStyles'
import type { NamedFault } from '../utils/firstFault'
import { Fault } from './Fault'

export interface Focusable {
  focus: () => void
}

interface InputRowProps extends Omit<TextInputProps, 'placeholder'> {
  ref?: Ref<Focusable>
  placeholder: string
  icon?: IconName
  /** Takes the place of the text input, with the same properties and a `focus` of its own. */
  Input?: ComponentType<any>
  /** Stands at the right end. */
  mark?: ReactNode
  /** Drawn in red. */
  wrong?: boolean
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
  wrong,
  onNext,
  onDone,
  ...input
}: InputRowProps) => {
  const own = useRef<Focusable>(null)
  const [isFocused, setIsFocused] = useState(false)
  const focus = () => own.current?.focus()
  useImperativeHandle(ref, () => ({ focus }))
  const ink = wrong ? AppColors.appRed : isFocused ? AppColors.appHeaderTop : AppColors.appText
  return (
    <Pressable
      accessible={false}
      focusable={false}
      tabIndex={-1}
      onPress={focus}
      style={[styles.row, input.multiline && styles.tall, isFocused && styles.focused, wrong && styles.wrong]}
    >
      {icon && <Icon name={icon} size={20} color={ink} />}
      <Input
        ref={own}
        accessibilityLabel={input.placeholder}
        autoCorrect={false}
        placeholderTextColor={AppColors.appText}
        returnKeyType={onNext ? 'next' : 'done'}
        submitBehavior={input.multiline ? 'newline' : onNext ? 'submit' : 'blurAndSubmit'}
        onSubmitEditing={onNext ?? onDone}
        {...input}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[styles.input, input.multiline && styles.lines, wrong && styles.wrongText]}
      />
      {mark}
    </Pressable>
  )
}

export interface FormRow<Name extends string = string>
  extends Omit<InputRowProps, 'ref' | 'value' | 'onChangeText' | 'onNext' | 'onDone'> {
  name: Name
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
  return rows.map(({ name, next, ...row }, i) => {
    const following = next ?? rows[i + 1]?.name
    const isWrong = fault?.name === name
    return (
      <Fragment key={name}>
        <InputRow
          ref={made => {
            inputs.current[name] = made
          }}
          onNext={following && (() => inputs.current[following]?.focus())}
          onDone={onDone}
          wrong={isWrong}
          {...row}
          value={values[name]}
          onChangeText={text => onChange(name, text)}
        />
        {isWrong && <Fault text={fault.text} />}
      </Fragment>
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
