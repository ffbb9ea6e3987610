import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { FeedCardContainer } from '../../../components/FeedCardContainer'
import { IconButton } from '../../../components/IconButton'
import { Screen } from '../../../components/screen/Screen'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { hasPreview, type PostRecord } from '../../../records/PostRecord'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { useAppDispatch } from '../../../store/AppStore'
import { askPermission } from '../../../utils/device/askPermission'
import { log } from '../../../utils/log'
import { showDialog, toastError } from '../../../utils/notices'
import { phrasesNow } from '../card/phrases'
import { MentionInput } from '../mentions/MentionInput'
import { noText, writtenText } from '../mentions/mentionText'
import { AttachmentView, RemoveButton } from './AttachmentView'
import { type Attachment, attachedTo, attachFrom, type Source, type StoredMedia } from './attachments'
import { ComposerHead } from './ComposerHead'
import { type ComposerParams, composers } from './composers'
import { type Draft, useDraft } from './drafts'
import { previewOf } from './linkPreview'
import { MediaBar } from './MediaBar'
import { buildPostBody } from './postBody'
import { SendingOverlay } from './SendingOverlay'
import { TargetChips } from './TargetChips'
import { addressToShow, useLinkPreview } from './useLinkPreview'
import { firstPoster, usePosters } from './usePosters'
import { usePublishing } from './usePublishing'
import { placeOf, useTargets } from './useTargets'
import { addressesIn } from './webAddresses'

const writtenBefore = (post: PostRecord): Omit<Draft, 'pageId'> => ({
  words: writtenText(post.description ?? '', post.mentioned),
  attachment: attachedTo(post),
  preview: hasPreview(post.preview) ? post.preview : undefined,
  // An address that stands in the text has no preview on purpose.
  dismissed: addressesIn(post.description ?? '').map(({ url }) => url),
})

const isEmpty = ({ words, attachment, preview }: Draft) => !words.text.trim() && !attachment && !preview

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

const Composer = ({ draftKey, ...screen }: ScreenProps<ComposerParams> & { draftKey: string }) => {
  const { navigation, route } = screen
  const { params } = route
  const { post } = params
  const { page } = composers[route.name]
  const dispatch = useAppDispatch()
  const { draft, isTouched, change, clear, release } = useDraft(draftKey, () => ({
    ...(post ? writtenBefore(post) : { words: noText, dismissed: [] }),
    pageId: firstPoster(params),
  }))
  const { postType, targets, mayChoose } = useTargets(route.name, params, draft.place)
  const posters = usePosters(route.name, params, targets[0])
  const { isSending, publish } = usePublishing(draftKey, screen)
  useLinkPreview(draft, change)
  useEffect(() => {
    // What was begun for a group must not come back on the own wall.
    const place = { postType, targets }
    if (!page && isTouched && !isSame(draft.place, place)) change({ place })
  })

  const { words, attachment, preview, dismissed } = draft
  // The member may have lost the right to write as the page.
  const { id: pageId } = posters.find(({ id }) => id === draft.pageId) ?? posters[0]
  const bodyOf = (held: Draft, place: ReturnType<typeof placeOf>, media?: StoredMedia) =>
    buildPostBody({ ...held, ...place, media }, { ...params, me: AppSingleToken._id, edited: post })

  const leave = () => {
    // The next post of a page's composer is written in the same name.
    clear({ pageId })
    navigation.goBack()
  }
  const send = async () => {
    if (isEmpty(draft)) return showDialog({ text: Strings.postNeedsContent })
    const before = post && { ...writtenBefore(post), pageId: firstPoster(params) }
    const old = before && bodyOf(before, placeOf(post), await before.attachment?.store())
    release()
    publish({
      draft,
      async makeBody(media) {
        // The link may have been pasted just before.
        const link = addressToShow(draft)
        const whole = { ...draft, pageId, ...(link && { preview: await previewOf(link.url) }) }
        const body = bodyOf(whole, { postType, targets }, media)
        return isSame(body, old) ? undefined : body
      },
      onSent(response) {
        if (post && response?._id === post._id) params.editPost?.(response, params.position ?? 0)
        if (navigation.isFocused()) leave()
        else clear({ pageId })
      },
    })
  }
  const close = () => {
    if (isSending || !isTouched || (!post && isEmpty(draft))) return navigation.goBack()
    showDialog({
      text: Strings.discardPost,
      buttons: [
        { text: Strings.cancelBtn, isCancel: true },
        { text: Strings.discard, onPress: leave },
      ],
    })
  }

  const mayAdd = () => {
    const isFree = !attachment && !preview
    if (!isFree) showDialog({ text: Strings.alreadyHaveMedia })
    return isFree
  }
  const add = async (kind: Attachment['kind'], from: Source) => {
    if (!(await askPermission('photo', Strings.settingsMsg))) return
    try {
      const chosen = await dispatch(attachFrom[kind](from))
      if (chosen) change({ attachment: chosen })
    } catch (error) {
      log(`The ${kind} could not be read`, error)
      toastError(kind === 'video' ? Strings.WeGettingErrorInThumbnail : Strings.failedToUpload)
    }
  }
  const removePreview = () =>
    change({ preview: undefined, dismissed: preview?.url ? [...dismissed, preview.url] : dismissed })

  return (
    <Screen
      title={page ? phrasesNow().addTo(params.entityName ?? '', Strings[page]) : Strings.post}
      onBack={close}
      inTab={!!page}
      aboveKeyboard
      controls={
        <IconButton
          icon="send"
          label={Strings.send}
          color={isSending || isEmpty(draft) ? AppColors.gray : AppColors.appTheme}
          disabled={isSending}
          onPress={send}
          style={styles.send}
        />
      }
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        <ComposerHead
          posters={posters}
          pageId={pageId}
          onPoster={chosen => change({ pageId: chosen })}
          postType={mayChoose ? postType : undefined}
        />
        {mayChoose && targets.length > 0 && <TargetChips postType={postType} targets={targets} />}
        <View style={styles.words}>
          <MentionInput
            value={words}
            onChange={value => change({ words: value })}
            autoFocus={!post}
            maxLength={10_000}
            placeholder={Strings.SaySomethingPost}
            style={styles.field}
          />
        </View>
        {preview && !attachment && (
          <View style={styles.preview}>
            <FeedCardContainer previewData={preview} />
            <RemoveButton onPress={removePreview} />
          </View>
        )}
        {attachment && (
          <AttachmentView attachment={attachment} onRemove={() => change({ attachment: undefined })} />
        )}
      </ScrollView>
      <MediaBar mayAdd={mayAdd} add={add} />
      {isSending && <SendingOverlay attachment={attachment} onLeave={() => navigation.goBack()} />}
    </Screen>
  )
}

/** Where posts are written and edited, on every route that `composers` names. */
export const PostComposer = (screen: ScreenProps<ComposerParams>) => {
  const { name, params } = screen.route
  const draftKey = [name, params.post?._id ?? (params.postOnType && params.id)].filter(Boolean).join(' ')
  return <Composer key={draftKey} draftKey={draftKey} {...screen} />
}

const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.white },
  content: { flexGrow: 1, paddingBottom: 20 },
  words: { marginHorizontal: 16, marginTop: 14 },
  field: { minHeight: 58 },
  preview: { marginHorizontal: 8, marginTop: 8 },
  send: { width: 44, height: '100%' },
})
