import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../components/AppColors'
import { Icon } from '../components/Icon'
import { IconButton } from '../components/IconButton'
import { PlatformTouchable } from '../components/PlatformTouchable'
import { BottomPanel } from '../components/sheets/BottomPanel'
import { text } from '../components/textStyles'
import { Strings } from '../localization/Strings'
import type { Option } from './options'

interface Props<Value extends string | number> {
  visible: boolean
  title: string
  options: readonly Option<Value>[]
  onSave: () => void
  onCancel: () => void
  onChange: (value: Value) => void
  /** That of the marked option. */
  value?: Value
}

/** A sheet to choose one of several values. The caller holds the choice. */
export const SingleChoiceModal = <Value extends string | number>({
  visible,
  title,
  options,
  onSave,
  onCancel,
  onChange,
  value: chosen,
}: Props<Value>) => (
  <BottomPanel isVisible={visible} onClose={onCancel} style={styles.panel}>
    <View style={styles.head}>
      <IconButton icon="arrow-back" label={Strings.cancel} onPress={onCancel} />
      <Text accessibilityRole="header" numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <IconButton icon="checkmark" label={Strings.save} color={AppColors.appTheme} onPress={onSave} />
    </View>
    <View accessibilityRole="radiogroup" accessibilityLabel={title}>
      {options.map(({ value, label, icon }) => {
        const isChosen = value === chosen
        return (
          <PlatformTouchable
            key={value}
            accessibilityRole="radio"
            aria-checked={isChosen}
            onPress={() => onChange(value)}
            style={styles.option}
          >
            {icon && <Icon name={icon} color={AppColors.appText} />}
            <Text style={styles.label}>{label()}</Text>
            <Icon
              name={isChosen ? 'radio-button-on' : 'radio-button-off'}
              color={isChosen ? AppColors.appTheme : AppColors.appText}
            />
          </PlatformTouchable>
        )
      })}
    </View>
  </BottomPanel>
)

const styles = StyleSheet.create({
  panel: { backgroundColor: AppColors.white },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingHorizontal: 20 },
  title: { ...text.title, flex: 1, textAlign: 'center' },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 60,
    paddingHorizontal: 20,
    paddingVertical: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
  },
  label: { ...text.body, flex: 1 },
})
