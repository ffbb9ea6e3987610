import { useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import { LinkedWords } from './LinkedWords'
import { type FeedPostCardProps, postLists } from './postCard'
import { useFold } from './useFold'

interface Props extends Pick<FeedPostCardProps, 'feed' | 'screen' | 'actions'> {
  text?: string
}

/** A post's own words: five lines of them until the reader asks for more. */
export const PostText = ({ text = '', feed, screen, actions }: Props) => {
  const [unfolded, setUnfolded] = useState('')
  const isFolded = unfolded !== text
  const { isLong, frame, words } = useFold(text, isFolded)

  return (
    <View style={styles.area}>
      <View style={frame}>
        {/* The key: another text of the same height would not be measured. */}
        <Text key={text} {...words} style={styles.text}>
          <LinkedWords
            text={text}
            mentioned={feed.mentioned}
            openPerson={actions.onPicTap}
            opensLinks={postLists[screen].opensLinks}
          />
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
  text: text.body,
  more: { alignSelf: 'flex-start', marginTop: 4 },
  moreText: { ...text.smallBold, color: AppColors.appText, textDecorationLine: 'underline' },
})
