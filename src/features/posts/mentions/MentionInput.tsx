import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { Picture } from '../../../components/pictures/Picture'
import { text } from '../../../components/textStyles'
import { ColouredInput } from '../../../forms/inputs/ColouredInput'
import { Strings } from '../../../localization/Strings'
import { announce } from '../../../platform/announce'
import { pageKinds } from '../../../records/pageKinds'
import { choose, cursorAfter, keywordAt, type MentionText, piecesOf, type Suggestion } from './mentionText'
import { useMentionSearch } from './useMentionSearch'

/** One whom a text may mention. */
export const UserSuggestion = ({ found, onPress }: { found: Suggestion; onPress: () => void }) => (
  <PlatformTouchable onPress={onPress} style={styles.row}>
    <Picture
      source={found.profilePic}
      kind={found.entity === 'people' ? 'person' : pageKinds[found.entity].standIn}
      style={styles.picture}
    />
    <View style={styles.names}>
      <Text numberOfLines={1} style={text.body}>
        {found.name}
      </Text>
      <Text numberOfLines={1} style={text.small}>
        {found.username}
      </Text>
    </View>
  </PlatformTouchable>
)

type Passed =
  | 'placeholder'
  | 'autoFocus'
  | 'editable'
  | 'maxLength'
  | 'onFocus'
  | 'onBlur'
  | 'accessibilityLabel'
  | 'scrollEnabled'

interface Props extends Pick<TextInputProps, Passed> {
  ref?: Ref<TextInput>
  value: MentionText
  onChange: (value: MentionText) => void
  /** The box around the text: it grows with the text, to its `maxHeight` if it has one. */
  style?: StyleProp<ViewStyle>
}

/**
 * A text field in which an at sign offers people and pages to mention, and the list of these, for a place where it is
 * seen while one types. The owner keeps the `MentionText`, empty at first (`noText`) or one that was written before
 * (`writtenText`), and reads whom it names with `mentionLists`.
 */
export const useMentionInput = ({ ref, value, onChange, ...input }: Props) => {
  const field = useRef<TextInput>(null)
  useImperativeHandle(ref, () => field.current as TextInput)
  const [cursor, setCursor] = useState(value.text.length)
  /** Puts the cursor behind what was written before, or a mention just chosen; then the field keeps it by itself. */
  const [selection, setSelection] = useState<{ start: number; end: number } | undefined>(
    value.text ? { start: cursor, end: cursor } : undefined,
  )
  const keyword = keywordAt(value.text, cursor, value.picks)?.keyword
  const found = useMentionSearch(keyword)
  useEffect(() => {
    const names = found?.slice(0, 3).map(({ name, username }) => name || username)
    if (names) announce(names.join(', ') || Strings.noSearchFound)
  }, [found])

  const pick = (suggestion: Suggestion) => {
    const chosen = choose(value, cursor, suggestion)
    setCursor(chosen.cursor)
    setSelection({ start: chosen.cursor, end: chosen.cursor })
    onChange(chosen.value)
    // In a browser, the press has taken the focus.
    field.current?.focus()
  }
  const list = !!keyword && !!found && (
    <View style={styles.list}>
      {found.length ? (
        <ScrollView keyboardShouldPersistTaps="always">
          {found.map(one => (
            <UserSuggestion key={one.id} found={one} onPress={() => pick(one)} />
          ))}
        </ScrollView>
      ) : (
        <Text style={styles.none}>{Strings.noSearchFound}</Text>
      )}
    </View>
  )
  const typed = (
    <ColouredInput
      ref={field}
      multiline
      pieces={piecesOf(value)}
      textStyle={styles.text}
      mentionStyle={styles.mention}
      selection={selection}
      onSelectionChange={({ nativeEvent }) => {
        setCursor(nativeEvent.selection.end)
        setSelection(undefined)
      }}
      onChangeText={now => {
        setCursor(cursorAfter(value.text, now))
        onChange({ ...value, text: now })
      }}
      placeholderTextColor={AppColors.appTextPlaceholder}
      accessibilityLabel={input.placeholder}
      {...input}
    />
  )
  return { field: typed, list, isAtEnd: cursor === value.text.length }
}

/** The same with its list above it. */
export const MentionInput = (props: Props) => {
  const { field, list } = useMentionInput(props)
  return (
    <View style={styles.area}>
      {list}
      {field}
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flexShrink: 1, gap: 6 },
  text: { ...text.input, lineHeight: text.body.lineHeight, textAlignVertical: 'top' },
  mention: { color: AppColors.link },
  list: {
    flexShrink: 1,
    maxHeight: 220,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.cardSeparator,
    borderRadius: 10,
    backgroundColor: AppColors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 8 },
  picture: { width: 36, height: 36, borderRadius: 18 },
  names: { flex: 1 },
  none: { ...text.small, padding: 14, textAlign: 'center' },
})
