import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Strings } from '../../localization/Strings'
import { AppColors } from '../AppColors'
import { IconButton } from '../IconButton'
import { text } from '../textStyles'
import { useInsets } from './useInsets'

interface Props {
  back?: () => void
  options?: () => void
  /** Names the page once its own card has gone. The bar is white then. */
  title?: string
  /** Dark buttons, for a light ground. */
  isDark?: boolean
  /** Further buttons at the right. */
  children?: ReactNode
}

/** A see-through bar over the top of a page's banner. */
export const TransparentBackHeader = ({ back, options, title, isDark, children }: Props) => {
  const { top } = useInsets()
  const look = {
    size: 25,
    hitSlop: 25,
    color: isDark ? AppColors.headerContent : AppColors.white,
    style: isDark ? undefined : overPicture,
  }
  return (
    <LinearGradient
      colors={title ? [AppColors.white, AppColors.white] : ['#0000001A', '#0000']}
      locations={[0, 0.5]}
      style={[styles.bar, title && styles.titled, { paddingTop: Math.max(top, 20) }]}
    >
      {back ? <IconButton icon="arrow-back" label={Strings.goBack} onPress={back} {...look} /> : <View />}
      {title && (
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
      )}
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
  title: { ...text.bold, flex: 1, marginHorizontal: 10, textAlign: 'center' },
  titled: { borderBottomWidth: 1, borderColor: AppColors.line },
  // It comes before the page, to be read first, and lies over it.
  bar: {
    position: 'absolute',
    zIndex: 1,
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
