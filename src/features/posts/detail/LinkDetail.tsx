import { useMemo } from 'react'
import { StyleSheet, Text } from 'react-native'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { PagedList } from '../../../lists/PagedList'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { relativeDate } from '../../../utils/times'
import { CommentHeart } from '../comments/CommentHeart'
import { CommentRow } from '../comments/CommentRow'
import { NoComments } from '../comments/NoComments'
import { useComments } from '../comments/useComments'
import { linkDetailApiCalling } from '../NewsFeedActions'
import { closedPages, type PostOptions, usePostActions } from '../usePostActions'
import { usePostDetail } from './usePostDetail'

/** A post that somebody shared, for a reader who is not signed in. Whatever needs an account leads to the sign-in. */
export const LinkDetail = ({ navigation, route }: ScreenProps<'LinkDetail'>) => {
  const { id } = route.params
  const leave = () => navigation.goBack()
  const options = useMemo((): PostOptions => {
    const leave = () => navigation.goBack()
    const overrides = {
      ...closedPages,
      onPicTap: undefined,
      onReport: leave,
      onEdit: leave,
      onDelete: leave,
      onLike: leave,
      onLikeUsers: leave,
      onComment: leave,
      onShare: leave,
      onShareCountClick: leave,
    }
    return { pageName: 'FeedDetail', overrides }
  }, [navigation])
  const { actions, dialogs } = usePostActions(options)
  const { card, missing, refresh } = usePostDetail(id, linkDetailApiCalling, actions)
  const { like, ...comments } = useComments('post', id, { pageName: 'FeedDetail', limit: 10 })
  return (
    <Screen title={Strings.Detail}>
      {missing || (
        <PagedList
          {...comments}
          refresh={() => {
            refresh()
            comments.refresh()
          }}
          header={card}
          skeleton="comments"
          whenEmpty={<NoComments />}
          renderRow={comment => {
            const { likeCount = 0 } = comment
            return (
              <CommentRow
                comment={comment}
                time={relativeDate(comment.createdAt)}
                onWriter={leave}
                aside={<CommentHeart comment={comment} onLike={like} />}
                foot={
                  likeCount > 0 && (
                    <Text accessibilityRole="link" onPress={leave} style={styles.likes}>
                      {`${likeCount} ${likeCount === 1 ? Strings.like : Strings.likes}`}
                    </Text>
                  )
                }
              >
                {comment.comment}
              </CommentRow>
            )
          }}
        />
      )}
      {dialogs}
    </Screen>
  )
}

const styles = StyleSheet.create({ likes: { ...text.small, alignSelf: 'flex-start', marginTop: 4 } })
