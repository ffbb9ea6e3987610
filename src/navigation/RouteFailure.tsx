import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../components/AppColors'
import { Icon } from '../components/Icon'
import { MainButton } from '../components/MainButton'
import { PlatformTouchable } from '../components/PlatformTouchable'
import { Screen } from '../components/screen/Screen'
import { text } from '../components/textStyles'
import { Strings } from '../localization/Strings'
import { useAppEvent } from '../utils/hooks'
import { firstScreenDrawn } from './openingSteps'

/** Stands in for a screen that could not be loaded or drawn. */
export const RouteFailure = ({ retry, back }: { retry: () => void; back?: () => void }) => {
  useEffect(firstScreenDrawn.happened, [])
  useAppEvent('cameOnline', retry)
  return (
    <Screen header="none">
      <View accessibilityRole="alert" style={styles.page}>
        {/* Without a connection a picture could not be loaded either. */}
        <View style={styles.sign}>
          <Icon name="cloud-offline" size={64} color={AppColors.appTheme} />
        </View>
        <Text style={styles.title}>{Strings.pageNotShown}</Text>
        <Text style={styles.why}>{Strings.pageNotShownWhy}</Text>
        <MainButton text={Strings.tryAgain} onPress={retry} style={styles.retry} />
        {back && (
          <PlatformTouchable onPress={back} style={styles.back}>
            <Text style={styles.backText}>{Strings.goBack}</Text>
          </PlatformTouchable>
        )}
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  sign: {
    width: 136,
    height: 136,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 28,
    borderRadius: 68,
    backgroundColor: AppColors.white,
  },
  title: { ...text.title, textAlign: 'center' },
  why: { ...text.body, marginTop: 8, textAlign: 'center' },
  retry: { alignSelf: 'stretch', marginTop: 28 },
  back: { padding: 14 },
  backText: text.smallBold,
})
