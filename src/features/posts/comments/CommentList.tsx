import { Screen } from '../../../components/screen/Screen'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import type { CommentOwnerKind } from './CommentActions'
import { Comments } from './Comments'
import { commentKindOf } from './commentKinds'
import { useComments } from './useComments'

/** The comments under a post, a video or an article, as its list opens them. */
export const CommentList = ({
  route: { params },
}: ScreenProps<{ postId: string; pageName: CommentOwnerKind }>) => {
  const kind = commentKindOf(params.pageName)
  const comments = useComments(kind, params.postId, params)
  return (
    <Screen title={Strings.comments} aboveKeyboard>
      <Comments kind={kind} comments={comments} reportFrom="commentPage" />
    </Screen>
  )
}
