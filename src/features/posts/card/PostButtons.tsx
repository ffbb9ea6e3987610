import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Strings } from '../../../localization/Strings'
import { LikeButton } from './LikeButton'
import { PostButton, postIcon } from './PostButton'
import type { ReactionProps } from './postCard'

/** What a reader may do with a post. */
export const PostButtons = ({ likeLabel, ...card }: ReactionProps & { likeLabel?: string }) => {
  const { feed, index, actions } = card
  const { _id, commentCount = 0 } = feed
  return (
    <View style={styles.row}>
      <LikeButton {...card} label={likeLabel} />
      <PostButton
        icon={postIcon('chatbubble-outline')}
        label={`${Math.max(commentCount, 0)} ${Strings.comments}`}
        onPress={() => actions.onComment?.(_id, index)}
      />
      <PostButton
        icon={postIcon('arrow-redo-outline')}
        label={Strings.share}
        onPress={() => actions.onShare?.(_id, index, feed)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    // Large texts take a second line.
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 6,
    marginTop: 12,
    marginHorizontal: 14,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
  },
})
