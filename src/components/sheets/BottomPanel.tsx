import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react'
import {
  Animated,
  PanResponder,
  Platform,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { AppColors } from '../AppColors'
import { Modal } from '../Modal'
import { useMeantPress } from '../meantPress'
import { useKeyboardOver } from '../screen/KeyboardSpace'
import { useInsets } from '../screen/useInsets'

interface Props {
  isVisible: boolean
  /** The user wants to close: back button, backdrop or a swipe down. */
  onClose?: () => void
  /** The panel has gone, and another window may open. */
  onModalHide?: () => void
  /** Whether a swipe down moves the panel, not what is in it. For panels that scroll by themselves. */
  canSwipe?: () => boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A panel that slides up from the bottom edge over the dimmed screen. */
export const BottomPanel = ({ isVisible, onClose, onModalHide, canSwipe, style, children }: Props) => {
  const { height } = useWindowDimensions()
  const { view: window, covered } = useKeyboardOver()
  const bottom = useInsets().bottom
  const close = useMeantPress({ onPress: onClose })
  // Stays while the panel slides away.
  const [isShown, setIsShown] = useState(isVisible)
  const [isDragged, setIsDragged] = useState(false)
  /** How far the panel is down: 0 open, the window's height closed. */
  const down = useRef(new Animated.Value(height)).current
  const scrolled = useRef(0)
  const isAtTop = canSwipe ?? (() => scrolled.current <= 0)
  const newest = useRef({ onClose, onModalHide, isAtTop })
  newest.current = { onClose, onModalHide, isAtTop }

  if (isVisible && !isShown) setIsShown(true)
  useEffect(() => {
    if (!isShown) return
    Animated.timing(down, {
      toValue: isVisible ? 0 : height,
      duration: isVisible ? 260 : 200,
      useNativeDriver: Platform.OS !== 'web',
    }).start(({ finished }) => {
      if (isVisible || !finished) return
      setIsShown(false)
      scrolled.current = 0
      // Elsewhere the window itself tells when it has gone.
      if (Platform.OS === 'android') newest.current.onModalHide?.()
    })
  }, [down, height, isShown, isVisible])

  const swipe = useMemo(
    () =>
      PanResponder.create({
        onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
          dy > 8 && dy > Math.abs(dx) && newest.current.isAtTop(),
        onPanResponderGrant: () => setIsDragged(true),
        onPanResponderTerminate: () => setIsDragged(false),
        onPanResponderMove: (_, { dy }) => down.setValue(Math.max(dy, 0)),
        onPanResponderRelease: (_, { dy, vy }) => {
          setIsDragged(false)
          if (dy > 100 || vy > 0.8) newest.current.onClose?.()
          else Animated.spring(down, { toValue: 0, useNativeDriver: Platform.OS !== 'web' }).start()
        },
      }),
    [down],
  )

  return (
    <Modal
      transparent
      statusBarTranslucent
      visible={isShown}
      onRequestClose={onClose}
      onDismiss={() => newest.current.onModalHide?.()}
    >
      <Animated.View
        ref={window}
        style={[
          styles.backdrop,
          {
            opacity: down.interpolate({ inputRange: [0, height], outputRange: [1, 0], extrapolate: 'clamp' }),
          },
        ]}
      >
        {/* No button: readers and the keyboard begin with what is in the panel. */}
        <View onStartShouldSetResponder={() => true} onResponderRelease={close} style={styles.fill} />
      </Animated.View>
      <Animated.View
        {...swipe.panHandlers}
        onAccessibilityEscape={onClose}
        style={[
          styles.panel,
          { paddingBottom: covered ? 0 : bottom, bottom: covered },
          { maxHeight: covered ? height - 24 - covered : height * 0.75 },
          { transform: [{ translateY: down }] },
          style,
        ]}
      >
        <View style={[styles.content, isDragged && styles.dragged]}>
          {canSwipe ? (
            children
          ) : (
            <ScrollView
              bounces={false}
              keyboardShouldPersistTaps="handled"
              scrollEventThrottle={50}
              onScroll={({ nativeEvent }) => {
                scrolled.current = nativeEvent.contentOffset.y
              }}
            >
              {children}
            </ScrollView>
          )}
        </View>
      </Animated.View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: AppColors.veil },
  fill: { flex: 1 },
  content: { flexShrink: 1 },
  // Letting go of the panel presses none of its rows.
  dragged: { pointerEvents: 'none' },
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    overflow: 'hidden',
  },
})
