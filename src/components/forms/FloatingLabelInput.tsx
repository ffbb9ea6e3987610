import { useEffect, useRef, useState } from 'react'
import { Animated, StyleSheet, TextInput, type TextInputProps, View } from 'react-native'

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
          { top: between(18, 0), fontSize: between(20, 14), color: between('#aaa', '#000') },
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
  label: { position: 'absolute', left: 0, fontFamily: 'Lato-Regular', pointerEvents: 'none' },
  input: {
    height: 26,
    padding: 0,
    fontFamily: 'Lato-Regular',
    fontSize: 20,
    color: '#000',
    borderBottomWidth: 1,
    borderColor: '#555',
  },
})
