import { useEffect, useRef, useState } from 'react'
import { Animated, StyleSheet, TextInput, type TextInputProps, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { text } from '../../components/textStyles'

/** An input whose label moves out of the way once there is something to read in it. */
export const FloatingLabelInput = ({ label, ...input }: TextInputProps & { label: string }) => {
  const [isFocused, setIsFocused] = useState(false)
  const isUp = isFocused || input.value !== ''
  const position = useRef(new Animated.Value(isUp ? 1 : 0)).current

  useEffect(() => {
    Animated.timing(position, { toValue: isUp ? 1 : 0, duration: 200, useNativeDriver: false }).start()
  }, [position, isUp])

  const between = <Value extends string | number>(down: Value, up: Value) =>
    position.interpolate({ inputRange: [0, 1], outputRange: [down, up] as string[] | number[] })
  return (
    <View style={styles.block}>
      <Animated.Text
        style={[
          styles.label,
          { top: between(18, 0), fontSize: between(text.input.fontSize, text.small.fontSize) },
        ]}
      >
        {label}
      </Animated.Text>
      <TextInput
        accessibilityLabel={label}
        {...input}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        submitBehavior="blurAndSubmit"
        style={styles.input}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  block: { paddingTop: 18 },
  label: { ...text.input, position: 'absolute', left: 0, color: AppColors.appText, pointerEvents: 'none' },
  input: {
    ...text.input,
    minHeight: 26,
    padding: 0,
    borderBottomWidth: 1,
    borderColor: AppColors.appText,
  },
})
