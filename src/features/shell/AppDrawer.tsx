import { type ReactElement, useEffect, useRef } from 'react'
import { Animated, PanResponder, Platform, StyleSheet, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Modal } from '../../components/Modal'
import { Pressable } from '../../components/Pressable'
import { Strings } from '../../localization/Strings'
import { useHardwareBack } from '../../utils/hooks'
import { isMotionReduced } from '../../utils/motion'
import { PewfoldSideMenu, type SideMenuProps } from './PewfoldSideMenu'

/** Touch handlers of an area that calls `close` when a finger moves over it to the left. */
const closesOnSwipe = (close: () => void) =>
  PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) => dx < -10 && -dx > 2 * Math.abs(dy),
    onPanResponderGrant: close,
  }).panHandlers

interface Props extends SideMenuProps {
  closeDrawer: () => void
}

/**
 * A browser keeps the keyboard inside a modal, closes it with Escape and gives the focus back. On phones a modal
 * would have to be gone before the menu may open a sheet of the system.
 */
const Layer = ({ close, children }: { close: () => void; children: ReactElement }) =>
  Platform.OS === 'web' ? (
    <Modal transparent visible onRequestClose={close}>
      {children}
    </Modal>
  ) : (
    children
  )

/** The side menu, slid in from the left over everything else. Its owner draws it while it is open. */
export function AppDrawer({ navigation, closeDrawer }: Props) {
  const offset = useRef(new Animated.Value(-300)).current
  const close = useRef(closeDrawer)
  close.current = closeDrawer
  const swipe = useRef(closesOnSwipe(() => close.current())).current
  useHardwareBack(closeDrawer)

  useEffect(() => {
    Animated.timing(offset, {
      toValue: 0,
      duration: isMotionReduced() ? 0 : 200,
      useNativeDriver: Platform.OS !== 'web',
    }).start()
  }, [offset])

  return (
    <Layer close={closeDrawer}>
      <Animated.View
        {...swipe}
        accessibilityViewIsModal
        style={[styles.drawer, { transform: [{ translateX: offset }] }]}
      >
        <View style={styles.menu}>
          <PewfoldSideMenu navigation={navigation} />
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={Strings.close}
          onPress={closeDrawer}
          style={styles.outside}
        />
      </Animated.View>
    </Layer>
  )
}

const styles = StyleSheet.create({
  drawer: { ...StyleSheet.absoluteFill, zIndex: 50000, elevation: 50, flexDirection: 'row' },
  menu: { width: '75%', backgroundColor: AppColors.white },
  outside: { flex: 1, backgroundColor: AppColors.black, opacity: 0.3 },
})
