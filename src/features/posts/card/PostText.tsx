import { StyleSheet, View } from 'react-native'
import { FoldedText } from '../../../components/texts/FoldedText'
import type { PostRecord } from '../../../records/PostRecord'
import { LinkedWords } from './LinkedWords'
import { type FeedPostCardProps, postLists } from './postCard'

interface Props extends Pick<FeedPostCardProps, 'screen' | 'actions'> {
  text?: string
  /** Whom its words name. */
  mentioned?: PostRecord['mentioned']
}

/** A post's own words. */
export const PostText = ({ text = '', mentioned, screen, actions }: Props) => (
  <View style={styles.area}>
    <FoldedText text={text}>
      <LinkedWords
        text={text}
        mentioned={mentioned}
        openPerson={actions.onPicTap}
        opensLinks={postLists[screen].opensLinks}
      />
    </FoldedText>
  </View>
)

const styles = StyleSheet.create({ area: { paddingHorizontal: 14, paddingTop: 10 } })
