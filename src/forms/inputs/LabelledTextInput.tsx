import { StyleSheet, Text, TextInput, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { text } from '../../components/textStyles'

interface Props {
  labelText: string
  placeholderText?: string
  value?: string
  onChangeText?: (text: string) => void
}

export const LabelledTextInput = ({ labelText, placeholderText, value, onChangeText }: Props) => (
  <View style={styles.block}>
    <Text style={styles.label}>{labelText}</Text>
    <TextInput
      accessibilityLabel={labelText}
      placeholder={placeholderText}
      placeholderTextColor={AppColors.appText}
      value={value}
      onChangeText={onChangeText}
      style={styles.input}
    />
  </View>
)

const styles = StyleSheet.create({
  block: { width: '100%', borderBottomWidth: 1, borderColor: AppColors.appBlack },
  label: { ...text.title, marginTop: 24, color: AppColors.appTheme },
  input: { ...text.input, marginTop: 10, paddingVertical: 6 },
})
