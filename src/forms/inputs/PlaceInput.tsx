import { useEffect } from 'react'
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { PlaceContext, tellMoved } from '../../components/meantPress'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { FormRows } from '../FormRows'
import type { Place, Suggestion } from './places'
import { usePlaceSearch } from './usePlaceSearch'

interface Props {
  text: string
  onType: (text: string) => void
  /** Nothing comes when the user has gone on meanwhile, or when it got lost. */
  onPick: (place: Promise<Place | undefined>, text: string) => void
}

/** Finds places while the user types, and hands on the one that is tapped. */
export function PlaceInput({ text, onType, onPick }: Props) {
  const { found, isBusy, search, pick } = usePlaceSearch(text)
  const choose = (suggestion: Suggestion) => onPick(pick(suggestion), suggestion.description)
  // They come below a finger that is on its way to the next field.
  useEffect(() => tellMoved(place => place === found), [found])

  return (
    <View>
      <FormRows
        rows={[
          {
            name: 'place',
            icon: 'location-outline',
            placeholder: Strings.enterYourLocation,
            returnKeyType: 'search',
            mark: isBusy && <ActivityIndicator size="small" color={AppColors.appText} />,
          },
        ]}
        values={{ place: text }}
        onChange={(_, typed) => {
          onType(typed)
          search(typed)
        }}
      />
      {found && (
        <PlaceContext value={found}>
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
        </PlaceContext>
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
