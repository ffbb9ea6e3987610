import { StyleSheet, View } from 'react-native'
import { FoldedText } from '../../../components/texts/FoldedText'
import { LinkedWords } from './LinkedWords'
import { type FeedPostCardProps, postLists } from './postCard'

interface Props extends Pick<FeedPostCardProps, 'feed' | 'screen' | 'actions'> {
  text?: string
}

/** A post's own words. */
export const PostText = ({ text = '', feed, screen, actions }: Props) => (
  <View style={styles.area}>
    <FoldedText text={text}>
      <LinkedWords
        text={text}
        mentioned={feed.mentioned}
        openPerson={actions.onPicTap}
        opensLinks={postLists[screen].opensLinks}
      />
    </FoldedText>
  </View>
)

const styles = StyleSheet.create({ area: { paddingHorizontal: 14, paddingTop: 10 } })
