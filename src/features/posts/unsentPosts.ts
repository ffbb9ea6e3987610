import { useEffect } from 'react'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { RouteKey } from '../../navigation/navigators'
import { newestHeard } from '../../network/arrivals'
import { dropDraft, keepDraft, sendDraft } from '../../network/sendDraft'
import type { PostRecord } from '../../records/PostRecord'
import { isPageKind } from '../../records/pageKinds'
import { isMe } from '../../session/AppSingleToken'
import { useAppDispatch } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import type { Draft } from '../../store/slices/drafts'
import { showDialog } from '../../utils/notices'
import type { ComposerParams } from './composer/composers'
import type { PostBody } from './composer/publishing/postBody'
import { findOnWall } from './findOnWall'

/** What is known of a post on its way, for when the app is closed over it. */
interface SentPost {
  /** The id of its draft. */
  mark: string
  route: RouteKey
  params: ComposerParams
  /** What went to the server without an answer. */
  body?: PostBody
  /** What `newestHeard` gave before that. */
  known?: number
}

const room = 'sent posts'
const idOf = (mark: string) => `sent ${mark}`

const sentUnder =
  (mark: string): AppThunk<Partial<SentPost>> =>
  (_dispatch, getState) =>
    getState().drafts.drafts.find(({ _id }) => _id === idOf(mark)) ?? {}

export const keepSent =
  (post: Omit<SentPost, 'known'>): AppThunk =>
  dispatch => {
    const { body, known } = dispatch(sentUnder(post.mark))
    dispatch(keepDraft({ _id: idOf(post.mark), room, ...post, known: body ? known : newestHeard() }))
  }
export const forgetSent = (mark: string) => dropDraft(idOf(mark))
/** What went out of a draft without an answer. The server may have taken it as it was then. */
export const unheardOf =
  (mark: string): AppThunk<PostBody | undefined> =>
  dispatch =>
    dispatch(sentUnder(mark)).body

/** The post that came of what was sent, if there is one. */
export const findPost =
  (sent: PostBody, mark: string): ReturnType<typeof findOnWall> =>
  dispatch => {
    const addressOf = (preview: PostRecord['preview']) => (preview || undefined)?.url
    const link = addressOf(JSON.parse(sent.preview || '{}'))
    const [target] = sent.postedOnId
    const find = findOnWall(
      ({ userDetails, isRepost, postOnType, description = '', postImage = '', link: video = '', preview }) =>
        isMe(userDetails?.userId) &&
        !isRepost &&
        // The member's own posts are also those on pages, where the same may have been told before.
        isPageKind(postOnType) === !!sent.postOnType &&
        description.trim() === sent.description.trim() &&
        postImage === sent.postImage &&
        video === sent.link &&
        addressOf(preview) === link,
      dispatch(sentUnder(mark)).known,
      sent.postOnType && target ? { kind: sent.postOnType, id: target.id } : undefined,
    )
    return dispatch(find)
  }

type Choice = 'discard' | 'edit' | 'tryAgain'

/** What the writer of a post that failed elsewhere wants to do with it. Whoever goes back leaves it in its composer. */
export const askAboutPost = (reason: string, choices: readonly Choice[] = ['discard', 'edit', 'tryAgain']) =>
  new Promise<Choice | 'later'>(choose =>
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

/**
 * Asks about a post that was on its way when the app was closed, unless it has arrived. Tells whether it is done with.
 */
const askAbout =
  ({ mark, route, params, body }: SentPost): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const draft = getState().drafts.drafts.find(({ _id }) => _id === mark)
    const arrived = body && !params.post ? await dispatch(findPost(body, mark)) : undefined
    // Without a connection nobody can tell. It waits in its composer.
    if (arrived === null) return false
    const choice = draft && !arrived ? await askAboutPost(Strings.postCutOff, ['discard', 'edit']) : 'discard'
    const isOver = !draft || choice === 'discard'
    // What went out without an answer is looked for again before it goes out once more.
    if (isOver || !body) dispatch(forgetSent(mark))
    if (isOver) return true
    if (choice === 'later') return false
    // The newest is the one that the composer opens with.
    dispatch(dropDraft(mark))
    dispatch(keepDraft(draft))
    NavigationService.navigate(route, params)
    return false
  }

/** Another tab may still be at it. Until its writer has chosen, no composer opens with it. */
const askAboutUnsent: AppThunk = (dispatch, getState) => {
  for (const held of getState().drafts.drafts as (Draft & SentPost)[])
    if (held.room === room) dispatch(sendDraft(held.mark, () => dispatch(askAbout(held))))
}
export const useUnsentPosts = () => {
  const dispatch = useAppDispatch()
  useEffect(() => {
    dispatch(askAboutUnsent)
  }, [dispatch])
}
