import english from 'i18n-iso-countries/langs/en.json'
import spanish from 'i18n-iso-countries/langs/es.json'
import type { CountryCode } from 'libphonenumber-js/min'
import { useMemo, useState } from 'react'
import { FlatList, StyleSheet, Text, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { AppColors } from '../../components/AppColors'
import { IconButton } from '../../components/IconButton'
import { Modal } from '../../components/Modal'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { belowTyping } from '../../components/screen/belowTyping'
import { KeyboardSpace } from '../../components/screen/KeyboardSpace'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { holds } from '../../utils/texts'
import { codes } from './DialCodeList'
import { SearchBox } from './SearchBox'

interface Country {
  code: CountryCode
  name: string
  /** Its calling code, such as "+1". */
  calling: string
}

/** The flag as a character: each letter of the code has its own half of it. */
export const flagOf = (code: string) =>
  String.fromCodePoint(...[...code].map(letter => 0x1f1a5 + letter.charCodeAt(0)))

const names = (): Record<string, string | string[]> =>
  (Strings.getLanguage() === 'es' ? spanish : english).countries
/** A country by its code, in the app's language. What is no code stays as it is. */
export const countryName = (code: string) => [names()[code] ?? code].flat()[0]

const countries = (): Country[] => {
  const known = names()
  return codes
    .filter(({ code }) => code in known)
    .map(({ code, value }) => ({ code, name: countryName(code), calling: value }))
    .sort((a, b) => a.name.localeCompare(b.name))
}

interface Props {
  visible: boolean
  onPick: (country: Country) => void
  onClose: () => void
}

export const CountryPicker = ({ visible, ...rest }: Props) => (
  <Modal visible={visible} animationType="slide" onRequestClose={rest.onClose}>
    {visible && <Countries {...rest} />}
  </Modal>
)

function Countries({ onPick, onClose }: Omit<Props, 'visible'>) {
  const [wanted, setWanted] = useState('')
  const all = useMemo(countries, [])
  const found = all.filter(({ name, calling }) =>
    /^\+?\d/.test(wanted) ? calling.startsWith(`+${wanted.replace('+', '')}`) : holds(wanted, name),
  )
  return (
    <SafeAreaView style={styles.screen}>
      <View style={styles.top}>
        <IconButton icon="close" label={Strings.close} onPress={onClose} />
        <View style={styles.search}>
          <SearchBox autoFocus value={wanted} onChange={setWanted} />
        </View>
      </View>
      <KeyboardSpace>
        <FlatList
          data={found}
          keyExtractor={({ code }) => code}
          {...belowTyping}
          initialNumToRender={16}
          renderItem={({ item }) => (
            <PlatformTouchable style={styles.row} onPress={() => onPick(item)}>
              <Text style={styles.flag}>{flagOf(item.code)}</Text>
              <Text numberOfLines={1} style={styles.name}>
                {item.name}
              </Text>
              <Text style={styles.calling}>{item.calling}</Text>
            </PlatformTouchable>
          )}
        />
      </KeyboardSpace>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.white },
  top: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16 },
  search: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 52,
    paddingHorizontal: 20,
  },
  flag: { fontSize: 24 },
  name: { ...text.body, flex: 1 },
  calling: { ...text.body, color: AppColors.appText },
})
