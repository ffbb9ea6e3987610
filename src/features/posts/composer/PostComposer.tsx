import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { FeedCardContainer } from '../../../components/FeedCardContainer'
import { IconButton } from '../../../components/IconButton'
import { AppHeaderStyles } from '../../../components/screen/AppHeaderStyles'
import { LoadingOverlay } from '../../../components/screen/LoadingOverlay'
import { Screen } from '../../../components/screen/Screen'
import { askPermission } from '../../../device/askPermission'
import type { PickFrom } from '../../../device/pickFile'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { dropDraft } from '../../../network/sendDraft'
import { hasPreview, type PostRecord } from '../../../records/PostRecord'
import { pageKinds } from '../../../records/pageKinds'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { useAppDispatch } from '../../../store/AppStore'
import { log } from '../../../utils/log'
import { showDialog, toastError } from '../../../utils/notices'
import { phrasesNow } from '../card/phrases'
import { useMentionInput } from '../mentions/MentionInput'
import { noText, writtenText } from '../mentions/mentionText'
import { AttachmentView, RemoveButton } from './AttachmentView'
import { ComposerHead } from './ComposerHead'
import { composers } from './composers'
import { MediaBar } from './MediaBar'
import { type Attachment, attachedTo, attachFrom, type StoredMedia } from './publishing/attachments'
import { isSame, type Place, useDraft, type Written } from './publishing/drafts'
import { previewOf } from './publishing/linkPreview'
import { buildPostBody } from './publishing/postBody'
import { addressToShow, useLinkPreview } from './publishing/useLinkPreview'
import { usePublishing } from './publishing/usePublishing'
import { addressesIn, withAddress } from './publishing/webAddresses'
import { SendingOverlay } from './SendingOverlay'
import { TargetChips } from './TargetChips'
import { firstPoster, type Poster, usePosters } from './usePosters'
import { ownWall, placeOf, useTargets } from './useTargets'

/** The words once the card of a link has gone. */
const withLink = ({ words, preview }: Pick<Written, 'words' | 'preview'>) => ({
  ...words,
  text: withAddress(words.text, preview?.url),
})

const writtenBefore = (post: PostRecord): Written => {
  const words = writtenText(post.description ?? '', post.mentioned)
  const attachment = attachedTo(post)
  const preview = hasPreview(post.preview) ? post.preview : undefined
  return {
    words: attachment ? withLink({ words, preview }) : words,
    attachment,
    preview,
    // An address that stands in the text has no preview on purpose, or for want of room.
    dismissed: attachment ? [] : addressesIn(post.description ?? '').map(({ url }) => url),
  }
}

const isEmpty = ({ words, attachment, preview }: Written) => !words.text.trim() && !attachment && !preview

/** What a page says on the wall stands on its own. */
const placeFor = ({ id, kind, name, picture }: Poster, place: Place): Place => {
  if (!id || !kind || place.postType !== ownWall) return place
  const image = typeof picture === 'string' ? { uri: picture } : picture
  return { postType: pageKinds[kind].postType, targets: [{ _id: id, name, image }] }
}

const Composer = ({ draftKey, ...screen }: ScreenProps<'NewsPost'> & { draftKey: string }) => {
  const { navigation, route } = screen
  const { params } = route
  const { post } = params
  const { page } = composers[route.name]
  const dispatch = useAppDispatch()
  const { draft, isTouched, isSending, change, shows, renew } = useDraft(draftKey, () => ({
    ...(post ? writtenBefore(post) : { words: noText, dismissed: [] }),
    pageId: firstPoster(params),
  }))
  const { chosen, mayChoose } = useTargets(route.name, params, draft)
  const posters = usePosters(route.name, params, chosen.targets[0])
  const publish = usePublishing(screen)
  useLinkPreview(draft, change)

  const { words, attachment, preview, dismissed, picking } = draft
  // The member may have lost the right to write as the page.
  const poster = posters.find(({ id }) => id === draft.pageId) ?? posters[0]
  const pageId = poster.id
  const place = post ? chosen : placeFor(poster, chosen)
  const bodyOf = (held: Written, place: Place, media?: StoredMedia) =>
    buildPostBody({ ...held, ...place, media }, { ...params, me: AppSingleToken._id, edited: post })

  // The next post of a page's composer is written in the same name.
  const startOver = () => renew(page ? { pageId } : undefined)
  const leave = () => {
    startOver()
    navigation.goBack()
  }
  // Whoever goes on while a post is on its way finds the composer empty.
  const leftWhileSending = useRef<() => void>(undefined)
  leftWhileSending.current = isSending ? startOver : undefined
  useFocusEffect(useCallback(() => () => leftWhileSending.current?.(), []))
  const send = async () => {
    if (isEmpty(draft)) return showDialog({ text: Strings.postNeedsContent })
    const before = post && { ...writtenBefore(post), pageId: firstPoster(params) }
    const old = before && bodyOf(before, placeOf(post), await before.attachment?.store())
    publish({
      draft,
      async makeBody(media) {
        // The link may have been pasted just before.
        const link = addressToShow(draft)
        const whole = { ...draft, pageId, ...(link && { preview: await previewOf(link.url) }) }
        const body = bodyOf(whole, place, media)
        return isSame(body, old) ? undefined : body
      },
      onSent(response) {
        if (post && response?._id === post._id) params.editPost?.(response, params.position ?? 0)
        if (!shows(draft._id)) return
        if (navigation.isFocused()) leave()
        else startOver()
      },
    })
  }
  const close = () => {
    if (isSending || !isTouched || (!post && isEmpty(draft))) return navigation.goBack()
    showDialog({
      text: Strings.discardPost,
      buttons: [
        { text: Strings.cancelBtn, isCancel: true },
        {
          text: Strings.discard,
          onPress() {
            dispatch(dropDraft(draft._id))
            leave()
          },
        },
      ],
    })
  }

  const move = (place: Place) => change({ place })
  const mayAdd = () => {
    if (attachment) showDialog({ text: Strings.alreadyHaveMedia })
    return !attachment
  }
  const add = async (kind: Attachment['kind'], from: PickFrom) => {
    if (!(await askPermission('photo', Strings.settingsMsg))) return change({ picking: undefined })
    change({ picking: kind })
    try {
      const found = await dispatch(attachFrom[kind](from))
      // A photo or a video takes the place of the card.
      if (found) change(held => ({ attachment: found, words: withLink(held) }))
    } catch (error) {
      log(`The ${kind} could not be read`, error)
      toastError(kind === 'video' ? Strings.WeGettingErrorInThumbnail : Strings.failedToUpload)
    }
    change({ picking: undefined })
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, for a draft that the app was ended over
  useEffect(() => {
    if (draft.picking) add(draft.picking, 'interrupted')
  }, [])
  const removePreview = () =>
    change({
      preview: undefined,
      dismissed: preview?.url ? [...dismissed, preview.url] : dismissed,
      words: withLink(draft),
    })

  const input = useMentionInput({
    value: words,
    onChange: value => change({ words: value }),
    autoFocus: !post,
    maxLength: 10_000,
    placeholder: Strings.SaySomethingPost,
    style: styles.field,
  })
  const scroll = useRef<ScrollView>(null)
  const wordsEnd = useRef(0)
  /** The list of mentions takes room from the text, and would hide the line that is being written. */
  const keepLine = (height: number) => {
    if (input.list && input.isAtEnd)
      scroll.current?.scrollTo({ y: Math.max(0, wordsEnd.current - height), animated: false })
  }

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
          color={isSending || picking || isEmpty(draft) ? AppColors.gray : AppColors.appTheme}
          // It would leave without what is still being read.
          disabled={isSending || !!picking}
          onPress={send}
          style={AppHeaderStyles.control}
        />
      }
    >
      <ScrollView
        ref={scroll}
        onLayout={({ nativeEvent }) => keepLine(nativeEvent.layout.height)}
        keyboardShouldPersistTaps="handled"
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        <ComposerHead
          posters={posters}
          pageId={pageId}
          onPoster={chosen => change({ pageId: chosen })}
          place={mayChoose ? place : undefined}
          onPlace={move}
        />
        {!page && place.targets.length > 0 && (
          <TargetChips {...place} onPlace={mayChoose && place === chosen ? move : undefined} />
        )}
        <View
          onLayout={({ nativeEvent: { layout } }) => {
            wordsEnd.current = layout.y + layout.height
          }}
          style={styles.words}
        >
          {input.field}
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
      {input.list && <View style={styles.mentions}>{input.list}</View>}
      <MediaBar mayAdd={mayAdd} add={add} />
      {picking && <LoadingOverlay visible />}
      {isSending && <SendingOverlay attachment={attachment} onLeave={() => navigation.goBack()} />}
    </Screen>
  )
}

/** Where posts are written and edited, on every route that `composers` names. */
export const PostComposer = (screen: ScreenProps<'NewsPost'>) => {
  const { name, params } = screen.route
  const draftKey = [name, params.post?._id ?? (params.postOnType && params.id)].filter(Boolean).join(' ')
  // A tab stays open when its post was sent: the next edit begins with the post as it is by then.
  return <Composer key={draftKey + JSON.stringify(params.post)} draftKey={draftKey} {...screen} />
}

const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.white },
  content: { flexGrow: 1, paddingBottom: 20 },
  words: { marginHorizontal: 16, marginTop: 14 },
  field: { minHeight: 58 },
  mentions: { maxHeight: 170, paddingHorizontal: 16, paddingBottom: 6, backgroundColor: AppColors.white },
  preview: { marginHorizontal: 8, marginTop: 8 },
})
