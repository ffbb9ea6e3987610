/*
 * Slides a side menu in from the left and lets a swipe to the left over the dark strip, or the
 * hardware back button, close it. Both ways call the owner's `closeDrawer` through a ref, because
 * the touch handlers and the back listener are made once and live through later renders. The
 * component keeps no open state of its own.
 */
import { useEffect, useRef } from 'react'
import { Animated, BackHandler, Platform, StyleSheet, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Strings } from '../../localization/Strings'
import { PewfoldSideMenu, type SideMenuProps } from './PewfoldSideMenu'
import { closesOnSwipe } from './swipes'

interface Props extends SideMenuProps {
  closeDrawer: () => void
}

/** The side menu, slid in from the left over everything else. Its owner draws it while it is open. */
export function AppDrawer({ navigation, closeDrawer }: Props) {
  // The whole row starts 300 units to the left and reaches 0 after 200 ms, so the dark strip
  // travels with the menu.
  const offset = useRef(new Animated.Value(-300)).current
  const close = useRef(closeDrawer)
  close.current = closeDrawer
  const outside = useRef(closesOnSwipe(() => close.current(), true)).current

  useEffect(() => {
    Animated.timing(offset, { toValue: 0, duration: 200, useNativeDriver: Platform.OS !== 'web' }).start()
    const back = BackHandler.addEventListener('hardwareBackPress', () => {
      close.current()
      return true
    })
    // A listener left behind would go on swallowing back presses, since it returns true.
    return () => back.remove()
  }, [offset])

  return (
    <Animated.View accessibilityViewIsModal style={[styles.drawer, { transform: [{ translateX: offset }] }]}>
      <View style={styles.menu}>
        <PewfoldSideMenu navigation={navigation} />
      </View>
      <View
        {...outside}
        accessible
        accessibilityRole="button"
        accessibilityLabel={Strings.close}
        style={styles.outside}
      />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  drawer: { ...StyleSheet.absoluteFill, zIndex: 50000, elevation: 50, flexDirection: 'row' },
  menu: { width: '75%', backgroundColor: AppColors.white },
  outside: { flex: 1, backgroundColor: AppColors.black, opacity: 0.3 },
})
