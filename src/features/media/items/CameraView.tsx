import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { MainButton } from '../../../components/MainButton'
import { Screen } from '../../../components/screen/Screen'
import { pickVideo } from '../../../device/pickVideo'
import { Strings } from '../../../localization/Strings'
import { log } from '../../../utils/log'
import { toastError } from '../../../utils/notices'
import type { VideoState } from '../../posts/video/VideoControls'
import { VideoStage } from '../../posts/video/VideoStage'

const Film = ({ uri }: { uri: string }) => {
  const position = useRef(0)
  const [state, setState] = useState<VideoState>('playing')
  return (
    <VideoStage
      video={{ url: uri }}
      position={position}
      state={state}
      onState={setState}
      canMute
      onReady={() => {}}
    />
  )
}

/** Films with the system's camera, and shows what has been filmed. */
export const CameraView = () => {
  const [film, setFilm] = useState<string>()
  const record = async () => {
    try {
      const video = await pickVideo('camera')
      if (video) setFilm(video.uri)
    } catch (error) {
      log('The camera has given no video', error)
      toastError(Strings.failedToUpload)
    }
  }
  return (
    <Screen title={Strings.VideoRecording}>
      <View style={styles.stage}>{film && <Film key={film} uri={film} />}</View>
      <MainButton text={Strings.TakeVideo} onPress={record} style={styles.button} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  stage: { flex: 1, backgroundColor: AppColors.black },
  button: { margin: 16 },
})
