import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Strings } from '../../localization/Strings'
import { AppColors } from '../AppColors'
import { IconButton } from '../IconButton'
import { Church } from '../pictures/Church'
import { AppStatusBar } from './AppStatusBar'
import { useInsets } from './useInsets'

interface Props {
  onBack?: () => void
  children: ReactNode
  /** Lies over the whole page. */
  overlay?: ReactNode
}

/** A page of the way in: the purple of the evening over the church. */
export function OnboardingFrame({ onBack, children, overlay }: Props) {
  const { top, bottom } = useInsets()
  return (
    <LinearGradient
      colors={[AppColors.appHeaderTop, AppColors.appHeaderBottom]}
      style={[styles.sky, { paddingTop: top, paddingBottom: bottom }]}
    >
      <AppStatusBar statusBarColor={AppColors.appHeaderTop} barStyle="light-content" translucent />
      <Church />
      <View style={styles.page}>
        {onBack && (
          <IconButton
            icon="arrow-back"
            label={Strings.goBack}
            color={AppColors.white}
            hitSlop={25}
            onPress={onBack}
            style={styles.back}
          />
        )}
        {children}
      </View>
      {overlay}
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  sky: { flex: 1, overflow: 'hidden' },
  page: { flex: 1, width: '100%', maxWidth: 480, alignSelf: 'center' },
  back: { alignSelf: 'flex-start', marginTop: 16, marginLeft: 20 },
})
