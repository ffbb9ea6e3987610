import { createContext, type ReactNode, useContext, useId, useMemo } from 'react'
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native'
import { AppColors } from '../components/AppColors'
import { text } from '../components/textStyles'

const Told = createContext<{ id: string; text: string } | undefined>(undefined)

/** What an input says of itself when something is wrong with it. */
export const useFault = () => {
  const fault = useContext(Told)
  // Phones know no invalid fields, and read a hint.
  return fault && { 'aria-invalid': true, 'aria-describedby': fault.id, accessibilityHint: fault.text }
}

interface Props {
  /** What is wrong. Without it, all is well. */
  text?: string
  style?: StyleProp<TextStyle>
  children?: ReactNode
}

/** A field over what is wrong with it. Whatever the user types or chooses there asks `useFault`. */
export const Faulty = ({ text, style, children }: Props) => {
  const id = useId()
  // A field may be made of others, which tell of its fault.
  const around = useContext(Told)
  const told = useMemo(() => (text ? { id, text } : around), [id, text, around])
  return (
    <>
      <Told value={told}>{children}</Told>
      {!!text && (
        <Text
          id={id}
          accessibilityRole="alert"
          accessibilityLiveRegion="polite"
          style={[styles.fault, style]}
        >
          {text}
        </Text>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  fault: { ...text.small, marginTop: -6, marginBottom: 12, paddingHorizontal: 4, color: AppColors.appRed },
})
