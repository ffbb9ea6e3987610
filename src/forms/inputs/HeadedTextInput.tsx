import type { ReactNode, Ref } from 'react'
import {
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { AppColors } from '../../components/AppColors'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { text } from '../../components/textStyles'

interface Props extends Omit<TextInputProps, 'style' | 'children'> {
  ref?: Ref<TextInput>
  heading?: string
  /** Makes the row a button that chooses the value elsewhere. */
  rightAction?: () => void
  /** Style of the value. */
  placeholderStyle?: StyleProp<TextStyle>
  customStyles?: StyleProp<ViewStyle>
  /** Stands at the right end of the row. */
  children?: ReactNode
}

/** A row of a form: a heading over a line to fill in, or over a value that a press lets the user choose. */
export const HeadedTextInput = ({
  heading,
  rightAction,
  placeholderStyle,
  customStyles,
  children,
  ...input
}: Props) => {
  const { value, placeholder = '', maxLength = 100 } = input
  const name = heading || placeholder
  return (
    <View style={[styles.block, customStyles]}>
      {!!heading && <Text style={styles.heading}>{heading}</Text>}
      <View style={styles.row}>
        {rightAction ? (
          <PlatformTouchable
            onPress={rightAction}
            accessibilityLabel={[name, value].filter(Boolean).join(', ')}
            style={styles.value}
          >
            <Text style={[styles.text, !value && styles.empty]}>{value || placeholder}</Text>
          </PlatformTouchable>
        ) : (
          <TextInput
            accessibilityLabel={name}
            placeholderTextColor={AppColors.appText}
            underlineColorAndroid="transparent"
            {...input}
            maxLength={maxLength}
            style={[styles.text, styles.value, placeholderStyle]}
          />
        )}
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { marginHorizontal: '5%' },
  heading: { ...text.small, marginTop: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginVertical: 8,
    borderBottomWidth: 1,
    borderColor: AppColors.ground,
  },
  value: { flex: 1, minWidth: 0, paddingVertical: 6, paddingHorizontal: 0 },
  text: text.input,
  empty: { color: AppColors.appText },
})
