import { Screen } from '../../../components/screen/Screen'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { Comments } from './Comments'
import { commentKindOf } from './commentKinds'
import { useComments } from './useComments'

/** The comments under a post, a video or an article, as its list opens them. */
export const CommentList = ({ route: { params } }: ScreenProps<'CommentList'>) => {
  const kind = commentKindOf(params.pageName)
  const comments = useComments(kind, params.postId, params)
  return (
    <Screen title={Strings.comments} aboveKeyboard>
      <Comments kind={kind} comments={comments} reportFrom="commentPage" />
    </Screen>
  )
}
