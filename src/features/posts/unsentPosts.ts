import { useEffect } from 'react'
import { pauseInTyping } from '../../forms/keepFocus'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { RouteKey } from '../../navigation/navigators'
import { dropDraft, keepDraft, sendDraft } from '../../network/sendDraft'
import type { PostRecord } from '../../records/PostRecord'
import { isPageKind } from '../../records/pageKinds'
import { isMe } from '../../session/AppSingleToken'
import { duringSession } from '../../session/duringSession'
import { useAppDispatch } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import type { Draft } from '../../store/slices/drafts'
import { showDialog } from '../../utils/notices'
import type { ComposerParams } from './composer/composers'
import type { PostBody } from './composer/publishing/postBody'
import { withoutAddress } from './composer/publishing/webAddresses'
import { findOnWall } from './findOnWall'

/** What went to the server without an answer. It may have taken it as it was then. */
export interface Unheard {
  body: PostBody
  /** What `newestHeard` gave before that. */
  known: number
}

/** A post on its way, or one that went out without an answer. */
export interface SentPost extends Draft {
  /** For when the app is closed over it: its composer, and what the server may have of it. */
  sent: { route: RouteKey; params: ComposerParams; unheard?: Unheard }
}

/** The post that came of what was sent, if there is one. */
export const findPost = ({ body, known }: Unheard): ReturnType<typeof findOnWall> => {
  const addressOf = (preview: PostRecord['preview']) => (preview || undefined)?.url
  const link = addressOf(JSON.parse(body.preview || '{}'))
  const [target] = body.postedOnId
  return findOnWall(
    ({ userDetails, isRepost, postOnType, description = '', postImage = '', link: video = '', preview }) =>
      isMe(userDetails?.userId) &&
      !isRepost &&
      // The member's own posts are also those on pages, where the same may have been told before.
      isPageKind(postOnType) === !!body.postOnType &&
      description.trim() === body.description.trim() &&
      postImage === body.postImage &&
      video === body.link &&
      addressOf(preview) === link,
    known,
    body.postOnType && target ? { kind: body.postOnType, id: target.id } : undefined,
  )
}

/** Whether a draft is still what went out of it. Its writer may have gone on. */
const isAsSent = ({ words, attachment }: SentPost, { description, postImage, preview }: PostBody) =>
  withoutAddress(words.text, JSON.parse(preview || '{}').url) === description &&
  (attachment ? attachment.stored?.image : '') === postImage

type Choice = 'discard' | 'edit' | 'tryAgain'

/** What the writer of a post that failed elsewhere wants to do with it. Whoever goes back leaves it in its composer. */
export const askAboutPost = async (
  reason: string,
  choices: readonly Choice[] = ['discard', 'edit', 'tryAgain'],
) => {
  await duringSession(pauseInTyping())
  return new Promise<Choice | 'later'>(choose =>
    showDialog({
      title: Strings.postNotSent,
      text: reason,
      buttons: choices.map(choice => ({
        text: Strings[choice],
        isCancel: choice === 'discard' || undefined,
        onPress: () => choose(choice),
      })),
      onBack: () => choose('later'),
    }),
  )
}

/** Leaves a post to its writer, who knows of it again, in its composer. */
export const giveBack =
  ({ sent, ...draft }: SentPost, opensComposer: boolean): AppThunk =>
  dispatch => {
    // The newest is the one that the composer opens with.
    if (opensComposer) dispatch(dropDraft(draft._id))
    // What went out without an answer is looked for before it goes out once more.
    dispatch(keepDraft({ ...draft, sent: sent.unheard && sent }))
    if (opensComposer) NavigationService.navigate(sent.route, sent.params)
  }

/**
 * Asks about a post that was on its way when the app was closed, unless it has arrived. Tells whether it is done with.
 */
const askAbout =
  (post: SentPost): AppThunk<Promise<boolean>> =>
  async dispatch => {
    const { unheard } = post.sent
    const arrived = unheard && (await dispatch(findPost(unheard)))
    // Without a connection nobody can tell, and what was written since has not been sent. It waits in its composer.
    if (arrived === null || (arrived && !isAsSent(post, unheard!.body))) return false
    const choice = arrived ? 'discard' : await askAboutPost(Strings.postCutOff, ['discard', 'edit'])
    if (choice === 'discard') return true
    dispatch(giveBack(post, choice === 'edit'))
    return false
  }

/** Another tab may still be at it. Until its writer has chosen, no composer opens with it. */
const askAboutUnsent: AppThunk = (dispatch, getState) => {
  const isSent = (draft: Draft): draft is SentPost => !!draft.sent
  for (const post of getState().drafts.drafts.filter(isSent))
    dispatch(sendDraft(post._id, () => dispatch(askAbout(post))))
}
export const useUnsentPosts = () => {
  const dispatch = useAppDispatch()
  useEffect(() => {
    dispatch(askAboutUnsent)
  }, [dispatch])
}
