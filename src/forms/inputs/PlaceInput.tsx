import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { FormRows } from '../FormRows'
import type { Place, Suggestion } from './places'
import { usePlaceSearch } from './usePlaceSearch'

interface Props {
  text: string
  onType: (text: string) => void
  onPick: (place: Place, text: string) => void
}

/** Finds places while the user types, and hands on the one that is tapped. */
export function PlaceInput({ text, onType, onPick }: Props) {
  const { found, search, pick } = usePlaceSearch(text)
  const choose = async (suggestion: Suggestion) => {
    const place = await pick(suggestion)
    if (place) onPick(place, suggestion.description)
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
        onChange={(_, typed) => {
          onType(typed)
          search(typed)
        }}
      />
      {found && (
        <View style={styles.list}>
          {typeof found === 'string' || !found.length ? (
            <Text style={styles.none}>{found === 'failed' ? Strings.couldNotLoad : Strings.nodata}</Text>
          ) : (
            found.slice(0, 5).map((suggestion, i) => (
              <PlatformTouchable
                key={suggestion.place_id}
                onPress={() => choose(suggestion)}
                style={[styles.row, i > 0 && styles.divided]}
              >
                <Icon name="location" size={18} color={AppColors.appHeaderTop} />
                <Text numberOfLines={2} style={styles.place}>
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
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 46,
    paddingVertical: 6,
    paddingHorizontal: 16,
  },
  divided: { borderTopWidth: 1, borderColor: AppColors.line },
  place: { ...text.body, flex: 1 },
  none: { ...text.body, padding: 16, color: AppColors.appText, textAlign: 'center' },
})
