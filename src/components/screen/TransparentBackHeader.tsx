import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Strings } from '../../localization/Strings'
import { AppColors } from '../AppColors'
import { IconButton } from '../IconButton'
import { useInsets } from './useInsets'

interface Props {
  back?: () => void
  options?: () => void
  /** Dark buttons, for a light ground. */
  isDark?: boolean
  /** Further buttons at the right. */
  children?: ReactNode
}

/** A see-through bar over the top of a page's banner. */
export const TransparentBackHeader = ({ back, options, isDark, children }: Props) => {
  const { top } = useInsets()
  const look = {
    size: 25,
    hitSlop: 25,
    color: isDark ? AppColors.headerContent : AppColors.white,
    style: isDark ? undefined : overPicture,
  }
  return (
    <LinearGradient
      colors={['#0000001A', '#0000']}
      locations={[0, 0.5]}
      style={[styles.bar, { paddingTop: Math.max(top, 20) }]}
    >
      {back ? <IconButton icon="arrow-back" label={Strings.goBack} onPress={back} {...look} /> : <View />}
      <View style={styles.right}>
        {children}
        {options && <IconButton icon="ellipsis-vertical" label={Strings.more} onPress={options} {...look} />}
      </View>
    </LinearGradient>
  )
}

/** A button that can be seen over any picture, and over a white page that has scrolled under it. */
export const overPicture = {
  width: 38,
  height: 38,
  borderRadius: 19,
  backgroundColor: 'rgba(15,0,27,0.45)',
}

const styles = StyleSheet.create({
  right: { flexDirection: 'row', gap: 10 },
  bar: {
    position: 'absolute',
    top: 0,
    width: '100%',
    minHeight: '10%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingBottom: 8,
    paddingHorizontal: 10,
  },
})
