import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { MainButton } from '../../../components/MainButton'
import { Screen } from '../../../components/screen/Screen'
import { OutlineTextButton } from '../../../components/TextButton'
import { text } from '../../../components/textStyles'
import { type PickedVideo, pickVideo } from '../../../device/pickVideo'
import { storeFile } from '../../../device/storeFile'
import { HeadedTextInput } from '../../../forms/inputs/HeadedTextInput'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { request } from '../../../network/request'
import { useAppDispatch } from '../../../store/AppStore'
import { log } from '../../../utils/log'
import { showDialog, toastError } from '../../../utils/notices'
import { videoServiceOf, vimeoId, youtubeId } from '../../../utils/pictures/videos'
import { SourceChoice } from './MediaBar'
import type { Source } from './publishing/attachments'

/** Whether a video can be shown in a post. What is wrong with it is told. */
const checkVideo = (address: string) => async (dispatch: ReturnType<typeof useAppDispatch>) => {
  const service = videoServiceOf(address)
  if (service === 'youtube' && youtubeId(address)) return true
  if (service !== 'vimeo') {
    toastError(Strings.invalidUrl)
    return false
  }
  const { outcome } = await dispatch(
    request('getVimeoVideo', {
      via: 'get',
      query: { videoId: vimeoId(address.replace(/\/$/, '')) },
      refused: () => toastError(Strings.videoOwnerNotAllowToDownload),
    }),
  )
  return outcome === 'ok'
}

/**
 * Where a member names a video on the web, or takes one of their own, for a post. Composers attach videos themselves:
 * the screen is kept for those who know it by its name.
 */
export const AddPostVideo = ({ navigation, route: { params } }: ScreenProps<'AddPostVideo'>) => {
  const dispatch = useAppDispatch()
  const [typed, setTyped] = useState('')
  const [file, setFile] = useState<PickedVideo>()
  const address = typed.trim()

  const pick = async (_kind: unknown, from: Source) => {
    try {
      const video = await pickVideo(from)
      if (!video) return
      setFile(video)
      setTyped('')
    } catch (error) {
      log('The video could not be read', error)
      toastError(Strings.failedToUpload)
    }
  }
  const add = async () => {
    if (file) {
      const { uri } = file
      params.onCompletion?.(async () => {
        try {
          params.callback?.({ imgUrl: uri, videoUrl: await dispatch(storeFile(uri, 'video')) })
        } catch (error) {
          log('A video could not be uploaded', error)
          toastError(Strings.UploadFail)
        }
      })
      params.callback?.({ imgUrl: uri, videoUrl: '' })
    } else {
      if (!address) return showDialog({ text: Strings.VIDEL_URL_OR_SELECT_VIDEO })
      if (!(await dispatch(checkVideo(address)))) return
      params.callback?.({ videoUrl: address })
    }
    navigation.goBack()
  }
  return (
    <Screen
      header="gradient"
      title={Strings.ADD_MEDIA}
      loading={['getVimeoVideo']}
      aboveKeyboard
      style={styles.screen}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <HeadedTextInput
          heading={Strings.VIDEO_URL}
          placeholder={Strings.YOUTUBE_DUMMY_URL}
          value={typed}
          onChangeText={setTyped}
          maxLength={2000}
          keyboardType="url"
          autoCapitalize="none"
          autoCorrect={false}
          customStyles={styles.field}
        >
          <Icon
            name="logo-youtube"
            color={videoServiceOf(address) === 'youtube' ? AppColors.appTheme : AppColors.gray}
            style={styles.mark}
          />
        </HeadedTextInput>
        <Text style={styles.hint}>{Strings.PLEASE_ADD_YOUTUBE_OR_VIMEO}</Text>
        <View style={styles.or}>
          <View style={styles.line} />
          <Text style={styles.hint}>{Strings.or}</Text>
          <View style={styles.line} />
        </View>
        {file && (
          <View style={styles.chosen}>
            <Icon name="checkmark-circle" size={20} color={AppColors.appGreen} />
            <Text style={styles.chosenText}>{Strings.videoSelected}</Text>
          </View>
        )}
        <SourceChoice
          kind="video"
          take="recordVideo"
          add={pick}
          button={open => (
            <OutlineTextButton
              btnText={file ? Strings.upload_2nd_Video : Strings.upload_Video}
              onPress={open}
            />
          )}
        />
        <MainButton text={Strings.addVideo} onPress={add} style={styles.add} />
      </ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  page: { padding: 20 },
  field: { marginHorizontal: 0 },
  mark: { marginLeft: 12 },
  hint: text.small,
  or: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: 24 },
  line: { flex: 1, height: 1, backgroundColor: AppColors.line },
  chosen: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    marginBottom: 12,
  },
  chosenText: text.body,
  add: { marginTop: 32 },
})
