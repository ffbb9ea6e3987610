import { useState } from 'react'
import { Platform, Pressable, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Strings } from '../../localization/Strings'
import { openEdition } from '../../navigation/openEntity'
import type { MentionedMap } from '../../records/PostRecord'
import { type Mention, textPieces } from './mentions'

const lineHeight = 22
const foldedHeight = 5 * lineHeight
/** Texts below this surely fit. */
const shortText = 120

interface Props {
  text?: string
  mentioned?: MentionedMap | null
  onPicTap?: (userId: string) => void
}

/** A post's own words: five lines of them until the reader asks for more. */
export const PostText = ({ text = '', mentioned, onPicTap }: Props) => {
  // Rows are used again for other posts: both belong to the text they were found for.
  const [height, setHeight] = useState({ text: '', full: 0 })
  const [unfolded, setUnfolded] = useState('')
  const isLong = height.text === text ? height.full > foldedHeight + 2 : text.length > 280
  const isFolded = unfolded !== text

  const open = ({ entity, _id }: Mention) => {
    if (entity === 'user') onPicTap?.(_id)
    else openEdition(entity, _id)
  }
  return (
    <View style={styles.area}>
      <View style={isFolded && styles.folded}>
        <Text
          onLayout={
            text.length < shortText && !text.includes('\n')
              ? undefined
              : ({ nativeEvent }) => setHeight({ text, full: nativeEvent.layout.height })
          }
          style={styles.text}
        >
          {textPieces(text, mentioned).map(({ text: piece, mention }, i) =>
            mention ? (
              <Text key={i} accessibilityRole="link" onPress={() => open(mention)} style={styles.mention}>
                {piece}
              </Text>
            ) : (
              piece
            ),
          )}
        </Text>
      </View>
      {isLong && (
        <Pressable
          accessibilityRole="button"
          hitSlop={20}
          onPress={() => setUnfolded(isFolded ? text : '')}
          style={styles.more}
        >
          <Text style={styles.moreText}>{(isFolded ? Strings.readMore : Strings.readLess).trim()}</Text>
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  area: { paddingHorizontal: 14, paddingTop: 10 },
  // On phones a view that only hides what it cuts off would also squeeze the text, and hide its full height.
  folded: { maxHeight: foldedHeight, overflow: Platform.OS === 'web' ? 'hidden' : 'scroll' },
  text: { fontFamily: 'Lato-Regular', fontSize: 16, lineHeight, color: AppColors.notiName },
  mention: { fontFamily: 'Lato-Bold', color: '#2563c9' },
  more: { alignSelf: 'flex-start', marginTop: 4 },
  moreText: {
    fontFamily: 'Lato-Bold',
    fontSize: 14,
    lineHeight: 18,
    color: AppColors.appText,
    textDecorationLine: 'underline',
  },
})
