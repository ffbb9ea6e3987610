import { AsYouType, type CountryCode, getCountryCallingCode } from 'libphonenumber-js/min'
import { type Ref, useState } from 'react'
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { CountryPicker, countryName, flagOf } from './CountryPicker'

interface Props extends Omit<TextInputProps, 'onChangeText'> {
  ref?: Ref<TextInput>
  /** Gets the number with its calling code, such as "+1 201 555 0123", or an empty text. */
  onChangeText: (number: string) => void
}

/** What was typed, formatted as the country writes it. A number that begins with "+" tells its country itself. */
const read = (typed: string, country: CountryCode) => {
  const reader = new AsYouType(typed.startsWith('+') ? undefined : country)
  const shown = reader.input(typed)
  const number = reader.getNumber()?.formatInternational()
  return {
    shown,
    country: reader.getCountry() ?? country,
    number: typed && (number ?? `+${getCountryCallingCode(country)} ${typed}`),
  }
}

/** A held number as it stands beside its calling code. */
const withoutCode = (held = '') => {
  const reader = new AsYouType()
  reader.input(held)
  return reader.getNumber()?.formatNational() ?? held
}

/** A phone number with the country it belongs to. */
export function PhoneNumberInput({ onChangeText, value, ...input }: Props) {
  const [country, setCountry] = useState(() => read(value ?? '', 'US').country)
  const [typed, setTyped] = useState(() => withoutCode(value))
  const [picking, setPicking] = useState(false)

  const change = (text: string, from = country) => {
    const { shown, number, country: found } = read(text, from)
    // Formatting while something is taken away or put in between would move the cursor.
    setTyped(text.startsWith(typed) ? shown : text)
    setCountry(found)
    onChangeText(number)
  }
  return (
    <View style={styles.row}>
      <PlatformTouchable
        accessibilityLabel={`${Strings.country}: ${countryName(country)}`}
        style={styles.country}
        onPress={() => setPicking(true)}
      >
        <Text style={styles.flag}>{flagOf(country)}</Text>
        <Text style={styles.calling}>+{getCountryCallingCode(country)}</Text>
        <Icon name="chevron-down" size={14} color={AppColors.appText} />
      </PlatformTouchable>
      <TextInput
        keyboardType="phone-pad"
        autoComplete="tel"
        textContentType="telephoneNumber"
        {...input}
        value={typed}
        onChangeText={text => change(text)}
      />
      <CountryPicker
        visible={picking}
        onClose={() => setPicking(false)}
        onPick={({ code }) => {
          setPicking(false)
          // A calling code typed before belongs to the former country.
          change(typed.startsWith('+') ? '' : typed, code)
          setCountry(code)
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, height: '100%' },
  country: { flexDirection: 'row', alignItems: 'center', gap: 6, height: '100%' },
  flag: { fontSize: 20 },
  calling: text.body,
})
