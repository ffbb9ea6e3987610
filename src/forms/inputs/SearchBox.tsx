import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Strings } from '../../localization/Strings'
import { FormRows } from '../FormRows'

interface Props {
  value: string
  onChange: (text: string) => void
  placeholder?: string
  /** Ready to type at once, on a screen that is there to search. */
  autoFocus?: boolean
}

/** The field above a list that narrows it down. */
export const SearchBox = ({ value, onChange, placeholder = Strings.search, autoFocus }: Props) => (
  <View style={styles.box}>
    <FormRows
      rows={[
        {
          name: 'search',
          icon: 'search',
          placeholder,
          returnKeyType: 'search',
          autoCorrect: false,
          autoCapitalize: 'none',
          autoFocus,
        },
      ]}
      values={{ search: value }}
      onChange={(_, text) => onChange(text)}
    />
  </View>
)

const styles = StyleSheet.create({
  box: { paddingHorizontal: 16, paddingTop: 14, backgroundColor: AppColors.white },
})
