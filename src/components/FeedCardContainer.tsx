import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { hostOf } from '../utils/webAddresses'
import { AppColors } from './AppColors'
import { PlatformTouchable } from './PlatformTouchable'
import { Picture } from './pictures/Picture'
import { StyleHelpers } from './StyleHelpers'
import { text } from './textStyles'
import { EllipsisText } from './texts/EllipsisText'

interface Props {
  previewData: { url?: string; title?: string; description?: string; images?: string[] }
  /** Shown in place of the page's own picture. */
  postImage?: string
  interaction?: () => void
  /** A button on the upper right corner. */
  corner?: ReactNode
  /** Stands under the description. */
  children?: ReactNode
}

/** The preview of a linked web page. Anybody may write its title: the host tells whose it is. */
export const FeedCardContainer = ({ previewData, postImage, interaction, corner, children }: Props) => {
  const { url, title, description, images = [] } = previewData
  const host = hostOf(url)
  return (
    <View style={styles.card}>
      <PlatformTouchable
        disabled={!interaction}
        onPress={interaction}
        accessibilityRole="link"
        pressedOpacity={0.7}
        style={styles.touch}
      >
        {images.length > 0 && <Picture source={postImage || images[0]} kind="media" style={styles.picture} />}
        <View style={[styles.texts, !!corner && !images.length && styles.besideCorner]}>
          <EllipsisText style={styles.title}>{title}</EllipsisText>
          <Text numberOfLines={3} style={styles.description}>
            {description}
          </Text>
          {!!host && <Text style={styles.host}>{host}</Text>}
        </View>
      </PlatformTouchable>
      {corner}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { margin: 8, borderRadius: 12, backgroundColor: AppColors.white, ...StyleHelpers.parishCardShadow() },
  touch: { borderRadius: 12, overflow: 'hidden' },
  picture: { width: '100%', height: 200 },
  texts: { paddingHorizontal: 14, paddingVertical: 12, gap: 4 },
  besideCorner: { paddingRight: 52 },
  title: text.bold,
  description: text.small,
  host: text.tiny,
})
