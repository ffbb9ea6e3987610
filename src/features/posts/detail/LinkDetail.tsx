import { StyleSheet } from 'react-native'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { Link } from '../../../components/texts/Link'
import { PagedList } from '../../../lists/paging/PagedList'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { toSignIn } from '../../../navigation/visitors'
import { relativeDate } from '../../../utils/times'
import { CommentHeart } from '../comments/CommentHeart'
import { CommentRow } from '../comments/CommentRow'
import { NoComments } from '../comments/NoComments'
import { useComments } from '../comments/useComments'
import { getLinkedPost } from '../NewsFeedActions'
import { type PostOptions, usePostActions } from '../usePostActions'
import { useBelowPost, usePostDetail } from './usePostDetail'

const shared: PostOptions = { pageName: 'FeedDetail' }

/** A post that somebody shared, for a reader who is not signed in. Whatever needs an account leads to the sign-in. */
export const LinkDetail = ({ route }: ScreenProps<'LinkDetail'>) => {
  const { id } = route.params
  const { actions, dialogs } = usePostActions(shared)
  const { card, missing, refresh, isLoading } = usePostDetail(id, getLinkedPost, actions)
  const comments = useComments('post', id, { pageName: 'FeedDetail', limit: 10 })
  const below = useBelowPost(comments, isLoading)
  return (
    <Screen title={Strings.Detail}>
      {missing || (
        <PagedList
          {...below}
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
                tellTime={relativeDate}
                onWriter={toSignIn}
                aside={<CommentHeart comment={comment} onLike={async () => toSignIn()} />}
                foot={
                  likeCount > 0 && (
                    <Link onPress={toSignIn} style={styles.likes}>
                      {`${likeCount} ${likeCount === 1 ? Strings.like : Strings.likes}`}
                    </Link>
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
