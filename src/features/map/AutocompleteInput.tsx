import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { IconButton } from '../../components/IconButton'
import { noOutline } from '../../components/noOutline'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { text as look } from '../../components/textStyles'
import type { Place, Suggestion } from '../../forms/inputs/places'
import { usePlaceSearch } from '../../forms/inputs/usePlaceSearch'
import { Strings } from '../../localization/Strings'

export interface AutocompleteHandle {
  /** Closes the keyboard and the list below the field. */
  blur(): void
}

interface Props {
  ref?: Ref<AutocompleteHandle>
  text: string
  /** The address is on its way. */
  isLoading?: boolean
  /** What there is at the place is on its way. */
  isWaiting?: boolean
  /** From how many characters on it searches. */
  least?: number
  onType: (text: string) => void
  /** Nothing comes when the user has gone on meanwhile, or when it got lost. */
  onPick: (place: Promise<Place | undefined>, description: string) => void
  /** Stands at the end of the field while that is empty. */
  children?: ReactNode
}

/** The field over a map that finds places by name. */
export const AutocompleteInput = ({
  ref,
  text,
  isLoading,
  isWaiting,
  least,
  onType,
  onPick,
  children,
}: Props) => {
  const input = useRef<TextInput>(null)
  const { found, isBusy, isUpToDate, search, pick, stop } = usePlaceSearch(text, least)
  const shown = isLoading ? '' : text
  const typed = useRef('')
  const [selection, setSelection] = useState<{ start: number; end: number }>()
  // What comes into the field while somebody is there gives way to the first letter, as what stood there before.
  useEffect(() => {
    if (shown !== typed.current && input.current?.isFocused()) setSelection({ start: 0, end: shown.length })
  }, [shown])
  const blur = () => {
    input.current?.blur()
    stop()
  }
  useImperativeHandle(ref, () => ({ blur }))
  const choose = (suggestion: Suggestion) => {
    input.current?.blur()
    onPick(pick(suggestion), suggestion.description)
  }
  return (
    <View style={styles.frame}>
      <View style={styles.field}>
        <Icon name="search" size={20} color={AppColors.appText} />
        <TextInput
          ref={input}
          value={shown}
          selection={selection}
          onSelectionChange={() => setSelection(undefined)}
          onChangeText={now => {
            typed.current = now
            onType(now)
            search(now)
          }}
          onSubmitEditing={() => isUpToDate && Array.isArray(found) && found[0] && choose(found[0])}
          placeholder={isLoading ? Strings.addressIsLoading : Strings.search}
          placeholderTextColor={AppColors.appTextPlaceholder}
          accessibilityLabel={Strings.search}
          autoCorrect={false}
          spellCheck={false}
          returnKeyType="search"
          // Whoever comes back to what is half typed goes on there.
          selectTextOnFocus={shown !== typed.current}
          style={[styles.input, noOutline]}
        />
        {(isBusy || isWaiting) && <ActivityIndicator color={AppColors.appTheme} style={styles.busy} />}
        {text && !isLoading ? (
          <IconButton
            icon="close"
            label={Strings.clearSearch}
            size={20}
            color={AppColors.appText}
            onPress={() => {
              onType('')
              input.current?.focus()
            }}
            style={styles.clear}
          />
        ) : (
          children
        )}
      </View>
      {found && <PlaceSuggestionList predictions={found} onPick={choose} />}
    </View>
  )
}

const PlaceSuggestionList = ({
  predictions,
  onPick,
}: {
  predictions: Suggestion[] | 'failed'
  onPick: (suggestion: Suggestion) => void
}) => (
  <View style={styles.list}>
    {predictions === 'failed' || !predictions.length ? (
      <Text style={styles.none}>{predictions === 'failed' ? Strings.couldNotLoad : Strings.nodata}</Text>
    ) : (
      <ScrollView keyboardShouldPersistTaps="handled">
        {predictions.map((suggestion, i) => {
          const { main_text, secondary_text } = suggestion.structured_formatting
          return (
            <PlatformTouchable
              key={suggestion.place_id}
              accessibilityLabel={suggestion.description}
              onPress={() => onPick(suggestion)}
              style={[styles.row, i > 0 && styles.divided]}
            >
              <Icon name="location-outline" size={20} color={AppColors.appHeaderTop} />
              <View style={styles.texts}>
                <Text numberOfLines={1} style={look.smallBold}>
                  {main_text}
                </Text>
                {!!secondary_text && (
                  <Text numberOfLines={1} style={look.tiny}>
                    {secondary_text}
                  </Text>
                )}
              </View>
            </PlatformTouchable>
          )
        })}
      </ScrollView>
    )}
  </View>
)

const styles = StyleSheet.create({
  frame: {
    flexShrink: 1,
    borderRadius: 24,
    backgroundColor: AppColors.white,
    boxShadow: '0 2px 10px rgba(15,0,27,0.18)',
  },
  field: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingLeft: 16, paddingRight: 6 },
  input: { ...look.input, flex: 1, minWidth: 0, alignSelf: 'stretch', paddingHorizontal: 10 },
  busy: { width: 34 },
  clear: { width: 36, height: 36 },
  // What does not fit above the keyboard can be scrolled to.
  list: { flexShrink: 1, maxHeight: 260, borderTopWidth: 1, borderColor: AppColors.line, paddingBottom: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 50,
    marginHorizontal: 16,
    paddingVertical: 6,
  },
  divided: { borderTopWidth: 1, borderColor: AppColors.line },
  texts: { flex: 1 },
  none: { ...look.body, padding: 14, color: AppColors.appText, textAlign: 'center' },
})
