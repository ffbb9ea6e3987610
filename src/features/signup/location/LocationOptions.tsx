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
  const heights = useRef({ room: 0, content: 0, search: 0 })
  const isTyping = !!text && !place
  /**
   * Brings the places found into sight, with the input above them. At once: a browser breaks off what glides there when
   * the next letter is typed.
   */
  const showFound = (changed: Partial<typeof heights.current>) => {
    const { room, content, search } = Object.assign(heights.current, changed)
    const y = Math.max(0, content - Math.max(room, search))
    if (isTyping) scroll.current?.scrollTo({ y, animated: false })
  }
  return (
    <Screen header="none" loading={busy} aboveKeyboard style={styles.screen}>
      <View style={styles.page}>
        <ScrollView
          ref={scroll}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          onLayout={({ nativeEvent }) => showFound({ room: nativeEvent.layout.height })}
          onContentSizeChange={(_, content) => showFound({ content })}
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
            onLayout={({ nativeEvent }) => showFound({ search: nativeEvent.layout.height })}
            // The input stays where it is when the next letter leaves fewer places.
            style={isTyping && { minHeight: heights.current.search }}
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
