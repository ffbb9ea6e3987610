import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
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
        <View
          accessibilityRole="progressbar"
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={upload.percent}
          style={styles.track}
        >
          <View style={[styles.done, { width: `${upload.percent}%` }]} />
        </View>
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
  track: { width: '100%', height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: AppColors.line },
  done: { height: '100%', backgroundColor: AppColors.appTheme },
  text: { ...text.body, color: AppColors.appText, textAlign: 'center' },
})
