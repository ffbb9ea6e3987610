import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppColors } from '../../components/AppColors'
import { IconButton } from '../../components/IconButton'
import { Church } from '../../components/pictures/Church'
import { AppStatusBar } from '../../components/screen/AppStatusBar'
import { KeyboardSpace } from '../../components/screen/KeyboardSpace'
import { Strings } from '../../localization/Strings'

interface Props {
  /** Stands on the picture, below the logo. */
  heading?: ReactNode
  onBack?: () => void
  /** The form leaves room for the whole church on every phone. */
  isShort?: true
  children: ReactNode
  /** Lies over the whole page. */
  overlay?: ReactNode
}

/** The page of a signed-out user: the church at dawn with the logo, and a sheet with what there is to do. */
export function AuthFrame({ heading, onBack, isShort, children, overlay }: Props) {
  const { top, bottom } = useSafeAreaInsets()
  const { width, height } = useWindowDimensions()
  // On a small phone less of the church is seen, and the form comes sooner.
  const visible = isShort ? 182 : Math.min(182, Math.max(34, height - 610))
  return (
    <View style={styles.window}>
      <AppStatusBar statusBarColor={AppColors.appHeaderTop} barStyle="light-content" translucent />
      <KeyboardSpace style={styles.page}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          <LinearGradient
            colors={dawn}
            style={[styles.sky, { paddingTop: top + 12, paddingBottom: visible }]}
          >
            <Church sunk={Math.min(width, widest) / 2 + 8 - visible} />
            {onBack && (
              <IconButton
                icon="arrow-back"
                label={Strings.goBack}
                color={AppColors.white}
                hitSlop={25}
                onPress={onBack}
                style={[styles.back, { top: top + 16 }]}
              />
            )}
            <Image source={logo} style={styles.logo} accessibilityLabel="Pewfold" />
            {heading}
          </LinearGradient>
          <View style={[styles.sheet, { paddingBottom: bottom + 24 }]}>{children}</View>
        </ScrollView>
      </KeyboardSpace>
      {overlay}
    </View>
  )
}

/** On a tablet the page stays as wide as on a computer. */
const widest = 600
const logo = require('../../../assets/logo.png')
const dawn = ['#4c1f9f', AppColors.appHeaderTop, '#a05ac8'] as const

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: AppColors.ground },
  page: { width: '100%', maxWidth: widest, alignSelf: 'center', backgroundColor: AppColors.white },
  content: { flexGrow: 1 },
  // What a short form leaves free belongs to the picture.
  sky: { flexGrow: 1, alignItems: 'center', overflow: 'hidden' },
  logo: { width: 120, height: 120, marginBottom: 8 },
  sheet: {
    marginTop: -28,
    paddingTop: 26,
    paddingHorizontal: 24,
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: AppColors.white,
  },
  back: { position: 'absolute', left: 20 },
})
