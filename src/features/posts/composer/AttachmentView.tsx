import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { IconButton } from '../../../components/IconButton'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { ProgressBar } from '../../../components/ProgressBar'
import { Picture } from '../../../components/pictures/Picture'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import { shapeOf } from '../../../utils/pictures/shapes'
import type { Attachment } from './publishing/attachments'

/** How an attachment gets on. */
const UploadState = observer(({ upload, store }: Attachment) => {
  if (upload.state === 'stored') return null
  if (upload.state === 'running')
    return <ProgressBar percent={upload.percent} colour={AppColors.appYellowButton} style={styles.track} />
  return (
    <PlatformTouchable onPress={() => store().catch(() => {})} style={styles.failed}>
      <Icon name="refresh" size={20} color={AppColors.white} />
      <Text style={styles.failedText}>{Strings.tryAgain}</Text>
    </PlatformTouchable>
  )
})

interface Props {
  attachment: Attachment
  onRemove: () => void
}

/** The photo or the video of a post, as it will show. */
export const AttachmentView = ({ attachment, onRemove }: Props) => (
  <View style={styles.frame}>
    <Picture
      source={{ uri: attachment.picture }}
      kind="media"
      contentFit="contain"
      label={Strings.postPicture}
      style={[styles.picture, { aspectRatio: shapeOf(attachment.picture) }]}
    />
    {attachment.kind === 'video' && (
      <View style={styles.play}>
        <Icon name="play-circle" size={56} color={AppColors.white} />
      </View>
    )}
    <UploadState {...attachment} />
    <RemoveButton onPress={onRemove} />
  </View>
)

/** Lies on the corner of what it takes away. */
export const RemoveButton = ({ onPress }: { onPress: () => void }) => (
  <IconButton
    icon="close"
    label={Strings.remove}
    size={20}
    color={AppColors.white}
    onPress={onPress}
    style={styles.remove}
  />
)

const styles = StyleSheet.create({
  frame: {
    marginHorizontal: 16,
    marginTop: 12,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: AppColors.stage,
  },
  // Safari would add the frame's margins to its height, if the shape were the frame's.
  picture: { width: '100%' },
  play: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  track: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderRadius: 0,
    backgroundColor: AppColors.veil,
  },
  failed: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    backgroundColor: AppColors.veil,
  },
  failedText: { ...text.bold, color: AppColors.white },
  remove: {
    position: 'absolute',
    top: 10,
    right: 10,
    width: 32,
    height: 32,
    borderRadius: 16,
    backgroundColor: AppColors.veil,
  },
})
