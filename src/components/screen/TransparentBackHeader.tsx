import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { Strings } from '../../localization/Strings'
import { AppColors } from '../AppColors'
import { IconButton } from '../IconButton'
import { useInsets } from './useInsets'

interface Props {
  back?: () => void
  options?: () => void
  /** Dark buttons, for a light ground. */
  isDark?: boolean
}

/** A see-through bar over the top of a page's banner. */
export const TransparentBackHeader = ({ back, options, isDark }: Props) => {
  const { top } = useInsets()
  const look = {
    size: 25,
    hitSlop: 25,
    color: isDark ? AppColors.headerContent : AppColors.white,
    raised: !isDark,
  }
  return (
    <LinearGradient
      colors={['#0000001A', '#0000']}
      locations={[0, 0.5]}
      style={[styles.bar, { paddingTop: Math.max(top, 20) }]}
    >
      <IconButton icon="arrow-back" label={Strings.goBack} onPress={back} {...look} />
      {options && <IconButton icon="ellipsis-vertical" label={Strings.more} onPress={options} {...look} />}
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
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
