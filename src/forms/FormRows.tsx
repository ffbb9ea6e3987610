import { type ComponentType, type ReactNode, useRef, useState } from 'react'
import { Pressable, StyleSheet, TextInput, type TextInputProps } from 'react-native'
import { AppColors } from '../components/AppColors'
import { Icon, type IconName } from '../components/Icon'
import { noOutline } from '../components/noOutline'
import { text } from '../components/textStyles'

export interface FormRow<Name extends string = string>
  extends Omit<TextInputProps, 'value' | 'onChangeText' | 'placeholder'> {
  name: Name
  placeholder: string
  icon?: IconName
  /** Takes the place of the text input, with the same properties and a `focus` of its own. */
  Input?: ComponentType<any>
  /** Stands at the right end. */
  mark?: ReactNode
  /** Drawn in red. */
  wrong?: boolean
  /** The row that the keyboard's next key leads to, when it is not the one below. */
  next?: Name
}

interface Props<Name extends string> {
  rows: FormRow<Name>[]
  values: Record<Name, string>
  onChange: (name: Name, text: string) => void
  /** The keyboard's last key. */
  onDone?: () => void
}

/** The inputs of a form, one row each. The keyboard leads from one to the next. */
export function FormRows<Name extends string>({ rows, values, onChange, onDone }: Props<Name>) {
  const inputs = useRef<Partial<Record<Name, { focus: () => void } | null>>>({})
  const [focused, setFocused] = useState<Name>()

  return rows.map(
    ({ name, icon, Input = TextInput as ComponentType<any>, mark, wrong, next, ...input }, i) => {
      const following = next ?? rows[i + 1]?.name
      const ink = wrong ? AppColors.appRed : focused === name ? AppColors.appHeaderTop : AppColors.appText
      return (
        <Pressable
          key={name}
          accessible={false}
          focusable={false}
          tabIndex={-1}
          onPress={() => inputs.current[name]?.focus()}
          style={[
            styles.row,
            input.multiline && styles.tall,
            focused === name && styles.focused,
            wrong && styles.wrong,
          ]}
        >
          {icon && <Icon name={icon} size={20} color={ink} />}
          <Input
            ref={(made: { focus: () => void } | null) => {
              inputs.current[name] = made
            }}
            accessibilityLabel={input.placeholder}
            autoCorrect={false}
            placeholderTextColor={AppColors.appText}
            returnKeyType={following ? 'next' : 'done'}
            submitBehavior={input.multiline ? 'newline' : following ? 'submit' : 'blurAndSubmit'}
            onSubmitEditing={() => (following ? inputs.current[following]?.focus() : onDone?.())}
            {...input}
            value={values[name]}
            onChangeText={(text: string) => onChange(name, text)}
            onFocus={() => setFocused(name)}
            onBlur={() => setFocused(held => (held === name ? undefined : held))}
            style={[styles.input, input.multiline && styles.lines, wrong && styles.wrongText]}
          />
          {mark}
        </Pressable>
      )
    },
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 52,
    marginBottom: 12,
    paddingHorizontal: 16,
    borderRadius: 14,
    borderWidth: 1.5,
    borderColor: AppColors.trasparent,
    backgroundColor: AppColors.ground,
  },
  tall: { height: 108, alignItems: 'stretch' },
  lines: { paddingVertical: 14, textAlignVertical: 'top' },
  focused: { borderColor: AppColors.appHeaderTop, backgroundColor: AppColors.white },
  wrong: { borderColor: AppColors.appRed, backgroundColor: AppColors.appLightRed },
  input: {
    ...text.input,
    ...noOutline,
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
  },
  wrongText: { color: AppColors.appRed },
})
