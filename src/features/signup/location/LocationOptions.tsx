import { useRef } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { MainButton } from '../../../components/MainButton'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { PlaceInput } from '../../../forms/inputs/PlaceInput'
import { RadioRows } from '../../../forms/inputs/RadioRows'
import { Strings } from '../../../localization/Strings'
import { PinnedMap } from './PinnedMap'
import { LocationAccessOption, useLocationStep } from './useLocationStep'

const { never, active } = LocationAccessOption

/** Asks a member where to look for company: near the device, or near an address. */
export function LocationOptions() {
  const { access, text, place, fix, busy, choose, type, pick, goOn } = useLocationStep()
  const scroll = useRef<ScrollView>(null)
  const room = useRef(0)
  return (
    <Screen header="none" loading={busy} aboveKeyboard style={styles.screen}>
      <View style={styles.page}>
        <ScrollView
          ref={scroll}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          onLayout={({ nativeEvent }) => {
            room.current = nativeEvent.layout.height
          }}
          contentContainerStyle={styles.content}
        >
          <Text accessibilityRole="header" style={styles.title}>
            {Strings.AllowLocationAccess}
          </Text>
          <Text style={styles.subtitle}>{Strings.SoyouCanStartConnectingCompany}</Text>
          <PinnedMap at={place ?? fix} />
          <Text style={styles.label}>{Strings.AccessToLocation}</Text>
          <RadioRows
            label={Strings.AccessToLocation}
            options={[
              [never, never],
              [active, active],
            ]}
            value={access}
            onChange={choose}
          />
          <View style={styles.divider}>
            <View style={styles.line} />
            <Text style={styles.or}>{Strings.or.toUpperCase()}</Text>
            <View style={styles.line} />
          </View>
          <View
            // The places found come into sight, and the input above them stays there.
            onLayout={({ nativeEvent: { layout } }) => {
              const end = layout.y + layout.height - room.current
              if (text && !place) scroll.current?.scrollTo({ y: Math.max(0, Math.min(layout.y, end)) })
            }}
          >
            <Text style={[styles.label, styles.below]}>{Strings.ManuallyEnterYourLocation}</Text>
            <PlaceInput text={text} onType={type} onPick={pick} />
            <Text style={styles.hint}>{Strings.UAlwaysManuallyChangeYourLocationSettings}</Text>
          </View>
        </ScrollView>
        <MainButton text={Strings.continue.toUpperCase()} onPress={goOn} style={styles.end} />
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  page: { flex: 1, width: '100%', maxWidth: 480, alignSelf: 'center' },
  content: { paddingHorizontal: 24, paddingTop: 24 },
  title: { ...text.large, textAlign: 'center' },
  subtitle: { ...text.small, marginTop: 6, marginBottom: 18, textAlign: 'center' },
  label: { ...text.bold, marginTop: 20, marginBottom: 10 },
  below: { marginTop: 0 },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 14, marginVertical: 14 },
  line: { flex: 1, height: 1, backgroundColor: AppColors.line },
  or: { ...text.smallBold, color: AppColors.appText },
  hint: text.small,
  end: { marginTop: 12, marginBottom: 24, marginHorizontal: 24 },
})
