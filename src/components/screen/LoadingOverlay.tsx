import { StyleSheet, View } from 'react-native'
import type { ApiKey } from '../../network/ApiEndpoints'
import { useApiLoading } from '../../utils/hooks'
import { AppColors } from '../AppColors'
import { Loader } from './Loader'

interface Props {
  /** Shown while a request to one of these runs. */
  urls?: ApiKey[]
  visible?: boolean
}

/** Covers the whole screen while it waits, so that nothing below can be pressed again. */
export function LoadingOverlay({ urls = [], visible = false }: Props) {
  const loading = useApiLoading(...urls)
  if (!loading && !visible) return null
  return (
    <View
      style={[StyleSheet.absoluteFill, styles.veil]}
      accessibilityRole="progressbar"
      accessibilityViewIsModal
    >
      <View style={styles.card}>
        <Loader />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  veil: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.veil,
  },
  card: { width: 84, height: 84, borderRadius: 20, backgroundColor: AppColors.white },
})
