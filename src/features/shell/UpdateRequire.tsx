import { LinearGradient } from 'expo-linear-gradient'
import { useEffect } from 'react'
import { Image, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Church } from '../../components/pictures/Church'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { firstScreenDrawn } from '../../navigation/openingSteps'
import { update } from '../../platform/update'
import { log } from '../../utils/log'

const logo = require('../../../assets/logo.png')

const openUpdate = () => update.open().catch(error => log('The update could not be opened', error))

/** Says that this version is too old. There is no way past it. */
export function UpdateRequire() {
  const { width } = useWindowDimensions()
  useEffect(firstScreenDrawn.happened, [])
  return (
    <LinearGradient colors={[AppColors.appHeaderTop, AppColors.appHeaderBottom]} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <Church sunk={32} />
        <View style={styles.sky} />
        <View style={styles.logo}>
          <Image source={logo} style={styles.picture} />
        </View>
        <Text
          accessibilityRole="header"
          style={[
            styles.text,
            { marginHorizontal: width * 0.1, marginVertical: Math.min(width, 400) * 0.15 },
          ]}
        >
          {Strings.updateForSafety}
        </Text>
        <PlatformTouchable onPress={openUpdate} style={styles.button}>
          <Text style={styles.label}>{Strings.updateNow}</Text>
        </PlatformTouchable>
        {/* The church stays in sight, however small the screen is. */}
        <View style={[styles.sky, { minHeight: width / 2 - 16 }]} />
      </ScrollView>
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, alignItems: 'center' },
  sky: { flex: 1 },
  logo: { width: '60%', maxWidth: 240, aspectRatio: 1 },
  picture: { width: '100%', height: '100%' },
  text: { ...text.body, color: AppColors.white, fontStyle: 'italic', textAlign: 'center' },
  button: {
    width: '70%',
    maxWidth: 360,
    minHeight: 45,
    borderRadius: 24,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.appYellowButton,
  },
  label: { ...text.bold, color: AppColors.appTheme },
})
