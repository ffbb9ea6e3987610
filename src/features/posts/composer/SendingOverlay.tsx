import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { ProgressBar } from '../../../components/ProgressBar'
import { LoadingOverlay } from '../../../components/screen/LoadingOverlay'
import { RoundTextButton } from '../../../components/TextButton'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import type { Attachment } from './publishing/attachments'

interface Props {
  attachment?: Attachment
  /** The member need not wait here. */
  onLeave: () => void
}

/** Covers a composer while its post is on its way, and tells how far its photo or video is. */
export const SendingOverlay = observer(({ attachment, onLeave }: Props) => {
  if (attachment?.upload.state !== 'running') return <LoadingOverlay visible />
  const { kind, upload } = attachment
  return (
    <View accessibilityViewIsModal style={styles.veil}>
      <View style={styles.card}>
        <Text style={styles.percent}>{upload.percent} %</Text>
        <ProgressBar percent={upload.percent} style={styles.track} />
        <Text style={styles.text}>
          {kind === 'video' ? Strings.videoIsProcessed : Strings.YourWillAppearSoon}
        </Text>
        <RoundTextButton btnText={Strings.ok} onPress={onLeave} />
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.veil,
  },
  card: {
    width: '84%',
    maxWidth: 360,
    alignItems: 'center',
    gap: 16,
    padding: 24,
    borderRadius: 20,
    backgroundColor: AppColors.white,
  },
  percent: text.large,
  track: { width: '100%' },
  text: { ...text.body, color: AppColors.appText, textAlign: 'center' },
})
