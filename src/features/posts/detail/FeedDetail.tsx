import { useMemo } from 'react'
import { Screen } from '../../../components/screen/Screen'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { useAppDispatch } from '../../../store/AppStore'
import { getNotificationCount, getNotificationNRequestCount } from '../../notifications/NotificationActions'
import { Comments } from '../comments/Comments'
import { useComments } from '../comments/useComments'
import { deleteAndLeave, getPost, setVisiblePost } from '../NewsFeedActions'
import { closedPages, type PostOptions, usePostActions } from '../usePostActions'
import { useVideosInFront } from '../useVideosInFront'
import { useBelowPost, usePostDetail } from './usePostDetail'

/** A post with its comments, as links and notices open it. */
export const FeedDetail = ({ navigation, route }: ScreenProps<'FeedDetail'>) => {
  const { id } = route.params
  const dispatch = useAppDispatch()
  const options = useMemo(
    (): PostOptions => ({
      pageName: 'FeedDetail',
      remove: deleteAndLeave(navigation.goBack),
      overrides: { ...closedPages, onComment: undefined },
    }),
    [navigation],
  )
  const { actions, dialogs } = usePostActions(options)
  const { card, missing, refresh, reload, isLoading } = usePostDetail(id, getPost, actions)
  const comments = useComments('post', id, { pageName: 'FeedDetail', limit: 10, onCount: reload })
  const below = useBelowPost(comments, isLoading)
  useVideosInFront('FeedDetail', () => {
    dispatch(setVisiblePost(0))
    dispatch(getNotificationCount({ action: '' }))
    dispatch(getNotificationNRequestCount({ action: '' }))
  })
  return (
    <Screen title={Strings.Detail} aboveKeyboard>
      {missing || (
        <Comments
          kind="post"
          comments={below}
          reportFrom="newscommentPagePage"
          header={card}
          refresh={() => {
            refresh()
            comments.refresh()
          }}
        />
      )}
      {dialogs}
    </Screen>
  )
}
