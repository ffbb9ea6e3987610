import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../components/AppColors'
import { Icon } from '../components/Icon'
import { PlatformTouchable } from '../components/PlatformTouchable'
import { text } from '../components/textStyles'
import { Strings } from '../localization/Strings'
import { toastLost } from '../network/request'
import { log } from '../utils/log'
import { FormRows } from './FormRows'
import { type Place, placeOf, type Suggestion, suggestPlaces } from './places'

interface Props {
  text: string
  onType: (text: string) => void
  onPick: (place: Place, text: string) => void
}

/** Finds places while the user types, and hands on the one that is tapped. */
export function PlaceInput({ text, onType, onPick }: Props) {
  const [found, setFound] = useState<Suggestion[] | 'failed'>()
  /** Counts what the user does, so that a late reply to an earlier step is dropped. */
  const step = useRef(0)
  // Whoever lets the device tell the position instead empties the field.
  useEffect(() => {
    if (text) return
    step.current++
    setFound(undefined)
  }, [text])

  const search = async (text: string) => {
    onType(text)
    const mine = ++step.current
    if (text.trim().length < 2) return setFound(undefined)
    await new Promise(rest => setTimeout(rest, 250))
    if (mine !== step.current) return
    const answer = await suggestPlaces(text).catch(error => {
      log('Places could not be suggested', error)
      return 'failed' as const
    })
    if (mine === step.current) setFound(answer)
  }

  const pick = async (suggestion: Suggestion) => {
    const mine = ++step.current
    try {
      const place = await placeOf(suggestion)
      if (mine !== step.current) return
      setFound(undefined)
      onPick(place, suggestion.description)
    } catch (error) {
      log('A place could not be read', error)
      toastLost()
    }
  }

  return (
    <View>
      <FormRows
        rows={[
          {
            name: 'place',
            icon: 'location-outline',
            placeholder: Strings.enterYourLocation,
            returnKeyType: 'search',
          },
        ]}
        values={{ place: text }}
        onChange={(_, typed) => search(typed)}
      />
      {found && (
        <View style={styles.list}>
          {typeof found === 'string' || !found.length ? (
            <Text style={styles.none}>{found === 'failed' ? Strings.couldNotLoad : Strings.nodata}</Text>
          ) : (
            found.slice(0, 5).map((suggestion, i) => (
              <PlatformTouchable
                key={suggestion.place_id}
                onPress={() => pick(suggestion)}
                style={[styles.row, i > 0 && styles.divided]}
              >
                <Icon name="location" size={18} color={AppColors.appHeaderTop} />
                <Text numberOfLines={1} style={styles.place}>
                  {suggestion.description}
                </Text>
              </PlatformTouchable>
            ))
          )}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  list: {
    marginTop: -4,
    marginBottom: 12,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: AppColors.line,
    overflow: 'hidden',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 46, paddingHorizontal: 16 },
  divided: { borderTopWidth: 1, borderColor: AppColors.line },
  place: { ...text.body, flex: 1 },
  none: { ...text.body, padding: 16, color: AppColors.appText, textAlign: 'center' },
})
