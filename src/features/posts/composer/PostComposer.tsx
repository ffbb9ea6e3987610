import { useEffect, useRef } from 'react'
import { ScrollView, StyleSheet, type TextInput, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { FeedCardContainer } from '../../../components/FeedCardContainer'
import { IconButton } from '../../../components/IconButton'
import { AppHeaderStyles } from '../../../components/screen/AppHeaderStyles'
import { LoadingOverlay } from '../../../components/screen/LoadingOverlay'
import { Screen } from '../../../components/screen/Screen'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { pageKinds } from '../../../records/pageKinds'
import { phrasesNow } from '../card/phrases'
import { useMentionInput } from '../mentions/MentionInput'
import { noText } from '../mentions/mentionText'
import { AttachmentView, RemoveButton } from './AttachmentView'
import { ComposerHead } from './ComposerHead'
import { composers, placed } from './composers'
import { MediaBar } from './MediaBar'
import { isEmpty, type Place, useDraft } from './publishing/drafts'
import { useLinkPreview } from './publishing/useLinkPreview'
import { withLink, writtenBefore } from './publishing/written'
import { SendingOverlay } from './SendingOverlay'
import { TargetChips } from './TargetChips'
import { useAttaching } from './useAttaching'
import { useLeaving } from './useLeaving'
import { firstPoster, type Poster, usePosters } from './usePosters'
import { useSendPost } from './useSendPost'
import { ownWall, useTargets } from './useTargets'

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
  const held = useDraft(draftKey, () => ({
    ...(post ? writtenBefore(post) : { words: noText, dismissed: [] }),
    poster: firstPoster(params),
  }))
  const { draft, isSending, change } = held
  const { words, attachment, preview, dismissed, picking } = draft
  useLinkPreview(draft, change)

  const { chosen, mayChoose } = useTargets(route.name, params, draft)
  const posters = usePosters(route.name, params, { poster: draft.poster, target: chosen.targets[0] })
  const poster = posters.find(({ id }) => id === draft.poster?.id) ?? posters[0]
  const place = post ? chosen : placeFor(poster, chosen)
  const move = (place: Place) => change({ place })

  const { close, sent } = useLeaving(screen, held)
  const send = useSendPost(screen, held, { place, pageId: poster.id }, sent)
  const { mayAdd, add, remove } = useAttaching(held)
  const removePreview = () =>
    change({
      preview: undefined,
      dismissed: preview?.url ? [...dismissed, preview.url] : dismissed,
      words: withLink(draft),
    })

  const field = useRef<TextInput>(null)
  const isNewOnPage = !!page && !post
  // The tab of a page stays open: each press of its button leads into the text again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each press brings its own parameters
  useEffect(() => {
    if (isNewOnPage) field.current?.focus()
  }, [params])
  const input = useMentionInput({
    ref: field,
    value: words,
    onChange: value => change({ words: value }),
    autoFocus: !post,
    maxLength: 10_000,
    placeholder: Strings.SaySomethingPost,
    // The page around it scrolls, to the line that is being written.
    scrollEnabled: false,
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
          poster={poster}
          onPoster={chosen => change({ poster: chosen.id ? chosen : undefined })}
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
            <FeedCardContainer previewData={preview} corner={<RemoveButton onPress={removePreview} />} />
          </View>
        )}
        {attachment && <AttachmentView attachment={attachment} onRemove={remove} />}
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
  const { name } = screen.route
  const params = placed(screen.route.params)
  const draftKey = [name, params.post?._id ?? (params.postOnType && params.id)].filter(Boolean).join(' ')
  // A tab stays open when its post was sent: the next edit begins with the post as it is by then.
  const route = { ...screen.route, params }
  return (
    <Composer key={draftKey + JSON.stringify(params.post)} draftKey={draftKey} {...screen} route={route} />
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.white },
  content: { flexGrow: 1, paddingBottom: 20 },
  words: { marginHorizontal: 16, marginTop: 14 },
  field: { minHeight: 58 },
  mentions: { maxHeight: 170, paddingHorizontal: 16, paddingBottom: 6, backgroundColor: AppColors.white },
  preview: { marginHorizontal: 8, marginTop: 8 },
})
