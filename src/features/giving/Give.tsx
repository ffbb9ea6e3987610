import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Church } from '../../components/pictures/Church'
import { Screen } from '../../components/screen/Screen'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'

/** Tells that giving is on its way. */
export const Give = () => {
  const [giveStatus, setGiveStatus] = useState(false)
  return (
    <Screen header="over">
      <LinearGradient colors={[AppColors.appHeaderTop, AppColors.appHeaderBottom]} style={styles.ground}>
        <Church />
        <View style={styles.words}>
          <Text accessibilityRole="header" style={styles.title}>
            {Strings.gives.toUpperCase()}
          </Text>
          <Text style={styles.line}>{Strings.GivingDonationDifference}</Text>
        </View>
        <PlatformTouchable
          aria-pressed={giveStatus}
          onPress={() => setGiveStatus(!giveStatus)}
          style={styles.button}
        >
          <Icon name={giveStatus ? 'gift' : 'gift-outline'} />
          <Text style={text.bold}>{Strings.comingSoon.toUpperCase()}</Text>
        </PlatformTouchable>
      </LinearGradient>
    </Screen>
  )
}

const styles = StyleSheet.create({
  ground: { flex: 1, alignItems: 'center', padding: 32 },
  words: { flex: 1, justifyContent: 'center', gap: 12, maxWidth: 420 },
  title: { ...text.large, fontSize: 32, lineHeight: 40, color: AppColors.white, textAlign: 'center' },
  line: { ...text.body, color: AppColors.white, textAlign: 'center' },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minWidth: '60%',
    minHeight: 52,
    // Above the church, which is half as high as it is wide.
    marginBottom: '56%',
    paddingHorizontal: 20,
    borderRadius: 26,
    overflow: 'hidden',
    backgroundColor: AppColors.appYellowButton,
  },
})
