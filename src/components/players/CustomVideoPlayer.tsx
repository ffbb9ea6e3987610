import { useEventListener } from 'expo'
import { useVideoPlayer, VideoView } from 'expo-video'
import { type Ref, useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Strings } from '../../localization/Strings'
import { AppColors } from '../AppColors'
import { Icon } from '../Icon'
import { Pressable } from '../Pressable'
import { Picture } from '../pictures/Picture'
import { StyleHelpers } from '../StyleHelpers'

interface Props {
  videoUrl: string
  videoThumbnail?: string
  onStartVideo?: () => void
  refernce?: Ref<VideoView>
  autoPlay?: boolean
}

/** Only the first player of a run tells of its start while it still buffers. */
let hasBuffered = false

/** A video at a direct address, under its thumbnail until it plays and when it has ended. */
export const CustomVideoPlayer = ({ videoUrl, videoThumbnail, onStartVideo, refernce, autoPlay }: Props) => {
  const player = useVideoPlayer(videoUrl)
  const [covered, setCovered] = useState(true)
  const [playing, setPlaying] = useState(false)
  const [buffering, setBuffering] = useState(false)

  useEffect(() => {
    if (autoPlay) player.play()
    else if (autoPlay === false) player.pause()
  }, [player, autoPlay])

  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    setPlaying(isPlaying)
    if (!isPlaying) return
    setCovered(false)
    onStartVideo?.()
  })
  useEventListener(player, 'playToEnd', () => setCovered(true))
  useEventListener(player, 'statusChange', ({ status }) => {
    setBuffering(status === 'loading')
    if (status !== 'loading' || hasBuffered) return
    hasBuffered = true
    onStartVideo?.()
  })

  const tap = () => {
    if (playing) return player.pause()
    if (covered) player.currentTime = 0
    player.play()
  }
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={playing ? Strings.pause : Strings.play}
        onPress={tap}
        style={styles.video}
      >
        <VideoView ref={refernce} player={player} nativeControls={false} style={styles.whole} />
        {covered && (
          <Picture
            source={videoThumbnail}
            kind="media"
            contentFit="contain"
            style={StyleSheet.absoluteFill}
          />
        )}
        {!playing && <Icon name="play-circle" size={64} color={AppColors.white} style={styles.play} />}
      </Pressable>
      {buffering && <ActivityIndicator size="small" color={AppColors.appTheme} />}
    </View>
  )
}

// Also reached by name, without an import.
Object.assign(globalThis, { CustomVideoPlayer })

const styles = StyleSheet.create({
  video: {
    width: StyleHelpers.width(100),
    height: 300,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.black,
  },
  whole: { position: 'absolute', width: '100%', height: '100%' },
  play: { opacity: 0.9 },
})
