import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { MainButton } from '../../components/MainButton'
import { Screen } from '../../components/screen/Screen'
import { text } from '../../components/textStyles'
import { PlaceInput } from '../../forms/inputs/PlaceInput'
import type { Place } from '../../forms/inputs/places'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'

/** Finds the address that a form asks for. */
export function AddAddress({ navigation, route }: ScreenProps<'AddAddress'>) {
  const { locationFun, address = '' } = route.params
  const [typed, setTyped] = useState('')
  const [place, setPlace] = useState<Place>()
  const select = () => {
    if (place) locationFun?.(place.address, place.latitude, place.longitude)
    navigation.goBack()
  }
  return (
    <Screen title={Strings.selectAddress} aboveKeyboard style={styles.screen}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <PlaceInput
          text={typed}
          onType={next => {
            setTyped(next)
            setPlace(undefined)
          }}
          onPick={(found, name) => {
            setPlace(found)
            setTyped(name)
          }}
        />
        {(place || address) && !(typed && !place) && (
          <View style={styles.chosen}>
            <Icon name="location" color={AppColors.appHeaderTop} />
            <Text style={styles.address}>{place?.address ?? address}</Text>
          </View>
        )}
      </ScrollView>
      <MainButton text={Strings.selectAddress} disabled={!place} onPress={select} style={styles.end} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  content: { padding: 20 },
  chosen: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 14,
    backgroundColor: AppColors.ground,
  },
  address: { ...text.body, flex: 1 },
  end: { margin: 20 },
})
