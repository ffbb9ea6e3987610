import { type ReactNode, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Strings } from '../../localization/Strings'
import { AppColors } from '../AppColors'
import { PlatformTouchable } from '../PlatformTouchable'
import { text as looks } from '../textStyles'
import { useFold } from './useFold'

interface Props {
  text: string
  /** The text as it is drawn, where some of it leads somewhere. */
  children?: ReactNode
}

/** Five lines of a text, until the reader asks for more. */
export const FoldedText = ({ text, children = text }: Props) => {
  const [unfolded, setUnfolded] = useState('')
  const isFolded = unfolded !== text
  const { isLong, frame, words } = useFold(text, isFolded)
  const drawn = (
    <Text {...words} style={looks.body}>
      {children}
    </Text>
  )
  return (
    <View style={styles.area}>
      {/* The key: another text of the same height would not be measured. */}
      {frame === undefined ? (
        drawn
      ) : (
        <View key={text} style={frame}>
          {drawn}
        </View>
      )}
      {isLong && (
        <PlatformTouchable hitSlop={20} onPress={() => setUnfolded(isFolded ? text : '')} style={styles.more}>
          <Text style={styles.moreText}>{(isFolded ? Strings.readMore : Strings.readLess).trim()}</Text>
        </PlatformTouchable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flexShrink: 1 },
  more: { alignSelf: 'flex-start', marginTop: 4 },
  moreText: { ...looks.smallBold, color: AppColors.appText, textDecorationLine: 'underline' },
})
