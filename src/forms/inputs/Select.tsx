import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { BottomPanel } from '../../components/sheets/BottomPanel'
import { text } from '../../components/textStyles'
import { ValueButton } from './ValueButton'

interface Props<Value> {
  label: string
  options: readonly (readonly [value: Value, text: string])[]
  value?: Value
  onChange: (value: Value) => void
}

/** A choice of one among many, which open in a sheet. */
export const Select = <Value extends string | number>({ label, options, value, onChange }: Props<Value>) => {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <ValueButton
        label={label}
        value={options.find(([own]) => own === value)?.[1]}
        onPress={() => setIsOpen(true)}
      />
      <BottomPanel isVisible={isOpen} onClose={() => setIsOpen(false)} style={styles.panel}>
        <Text accessibilityRole="header" style={styles.title}>
          {label}
        </Text>
        <View accessibilityRole="radiogroup" accessibilityLabel={label}>
          {options.map(([own, words]) => (
            <PlatformTouchable
              key={own}
              accessibilityRole="radio"
              aria-checked={own === value}
              onPress={() => {
                setIsOpen(false)
                onChange(own)
              }}
              style={styles.option}
            >
              <Text style={[styles.words, own === value && styles.chosen]}>{words}</Text>
              {own === value && <Icon name="checkmark" color={AppColors.appTheme} />}
            </PlatformTouchable>
          ))}
        </View>
      </BottomPanel>
    </>
  )
}

const styles = StyleSheet.create({
  panel: { backgroundColor: AppColors.white },
  title: { ...text.title, padding: 20, textAlign: 'center' },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: 24,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
  },
  words: { ...text.body, flex: 1 },
  chosen: { ...text.strong, color: AppColors.appTheme },
})
