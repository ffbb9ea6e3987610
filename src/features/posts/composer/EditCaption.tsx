import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { FootButton } from '../../../components/FootButton'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { request } from '../../../network/request'
import type { PostRecord } from '../../../records/PostRecord'
import { AppStore, useAppDispatch } from '../../../store/AppStore'
import { AppEventBus } from '../../../utils/AppEventBus'
import { FeedPostCard } from '../card/FeedPostCard'
import { editPost } from '../NewsFeedActions'
import { ReasonInput } from '../reports/ReasonInput'

const noActions = {}

/** A post as others see it, with nothing to do to it. Of a share it shows the post that was shared. */
const FeedPreview = ({ feed }: { feed: PostRecord }) => (
  <View style={styles.preview}>
    <FeedPostCard
      feed={{ ...feed, isRepost: false }}
      index={0}
      screen="FeedPreview"
      actions={noActions}
      isDummyCard
    />
  </View>
)

const saveCaption = (share: PostRecord, caption: string) =>
  request('updateSharePost', {
    body: {
      id: share._id,
      caption,
      mentionedUsers: [],
      mentionedBusiness: [],
      mentionedGroups: [],
      mentionedParishes: [],
    },
    ok: () => {
      AppEventBus.emit('reloadFeed')
      return editPost(0, { ...share, caption })
    },
  })

/** Where a member writes above a post that they have shared. */
export const EditCaption = ({ navigation }: ScreenProps) => {
  const dispatch = useAppDispatch()
  // Another post may be selected while this screen is open.
  const [{ selectedFeedDetail: share, previousCaption }] = useState(
    () => AppStore().store.getState().Newsfeeds,
  )
  const [caption, setCaption] = useState(previousCaption)
  const save = async () => {
    if (!share) return
    const { outcome } = await dispatch(saveCaption(share, caption))
    if (outcome === 'ok') navigation.goBack()
  }
  return (
    <Screen
      title={previousCaption ? Strings.edit : Strings.addCaption}
      aboveKeyboard
      loading={['updateSharePost']}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <Text style={styles.heading}>{Strings.caption}</Text>
        <ReasonInput
          value={caption}
          onChangeText={setCaption}
          maxLength={256}
          autoCapitalize="none"
          placeholder={Strings.addCaptionHere}
        />
        <Text style={styles.heading}>{Strings.originalPost}</Text>
        {share && <FeedPreview feed={share} />}
      </ScrollView>
      <FootButton text={Strings.post.toUpperCase()} disabled={!share} onPress={save} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  page: { padding: 16, paddingTop: 4 },
  heading: { ...text.bold, marginTop: 16, marginBottom: 8, color: AppColors.appTheme },
  preview: { borderWidth: 1, borderColor: AppColors.line, borderRadius: 8, overflow: 'hidden' },
})
