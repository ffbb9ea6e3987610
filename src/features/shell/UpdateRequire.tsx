import { LinearGradient } from 'expo-linear-gradient'
import { useEffect } from 'react'
import { Image, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Church } from '../../components/pictures/Church'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { firstScreenDrawn } from '../../navigation/openingSteps'
import { openOutside } from '../../platform/opener'
import { isPlatformIOS } from '../../utils/layout'
import { log } from '../../utils/log'
import { settings } from '../../utils/settings'

const logo = require('../../../assets/logo.png')

const openStore = () =>
  openOutside(isPlatformIOS ? settings.appStorePage : settings.playStorePage).catch(error =>
    log('The store page could not be opened', error),
  )

/** Says that this version is too old. There is no way past it. */
export function UpdateRequire() {
  const { width } = useWindowDimensions()
  useEffect(firstScreenDrawn.happened, [])
  return (
    <LinearGradient colors={[AppColors.appHeaderTop, AppColors.appHeaderBottom]} style={styles.screen}>
      <Church sunk={32} />
      <View style={styles.logo}>
        <Image source={logo} style={styles.picture} />
      </View>
      <Text
        accessibilityRole="header"
        style={[styles.text, { marginHorizontal: width * 0.1, marginVertical: width * 0.15 }]}
      >
        {Strings.updateForSafety}
      </Text>
      <PlatformTouchable onPress={openStore} style={styles.button}>
        <Text style={styles.label}>{Strings.updateNow}</Text>
      </PlatformTouchable>
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  logo: { width: '60%', aspectRatio: 1 },
  picture: { width: '100%', height: '100%' },
  text: { ...text.body, color: AppColors.white, fontStyle: 'italic', textAlign: 'center' },
  button: {
    width: '70%',
    minHeight: 45,
    borderRadius: 24,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.appYellowButton,
  },
  label: { ...text.bold, color: AppColors.appTheme },
})
