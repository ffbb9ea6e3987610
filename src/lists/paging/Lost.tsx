import { Image, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { StyleHelpers } from '../../components/StyleHelpers'
import { OutlineTextButton } from '../../components/TextButton'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { useAppEvent } from '../../utils/hooks'
import { appPictures } from '../../utils/pictures/pictures'
import { useInFront } from '../../utils/useInFront'

interface Props {
  retry?: () => void
  /** Why the server gives nothing. It would say the same again. */
  refusal?: string
  /** There is nothing above. */
  alone?: boolean
}

/**
 * Something that got lost on its way, and how to ask for it again; or why it does not come. It asks by itself when the
 * connection is back.
 */
export const Lost = ({ retry, refusal, alone }: Props) => {
  const isInFront = useInFront()
  useAppEvent(refusal || !isInFront ? undefined : 'cameOnline', () => retry?.())
  return (
    <View style={[styles.lost, alone && styles.alone]} accessibilityRole="alert">
      {alone && <Image source={appPictures.notLoaded} resizeMode="contain" style={styles.picture} />}
      <Text style={styles.text}>{refusal ?? Strings.couldNotLoad}</Text>
      {!refusal && (
        <View style={styles.retry}>
          <OutlineTextButton btnText={Strings.refrsh} onPress={retry} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  lost: { alignItems: 'center', paddingVertical: 24, paddingHorizontal: 32 },
  alone: { height: StyleHelpers.height(65), justifyContent: 'center' },
  picture: { width: '100%', height: 170, marginBottom: 30 },
  text: { ...text.body, color: AppColors.appText, textAlign: 'center' },
  retry: { width: 120, marginTop: 14 },
})
