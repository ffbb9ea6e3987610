import { type ReactNode, useRef } from 'react'
import {
  FlatList,
  type FlatListProps,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { PlatformTouchable } from '../PlatformTouchable'
import { text } from '../textStyles'
import { colors } from './ActionSheetTheme'
import { BottomPanel } from './BottomPanel'

/** The small bar that says "pull me down". */
export const SwipeBar = ({ containerStyle }: { containerStyle?: StyleProp<ViewStyle> }) => (
  <View style={[styles.swipeBar, containerStyle]}>
    <View style={styles.grip} />
  </View>
)

export interface ActionSheetProps<Row> extends Omit<FlatListProps<Row>, 'data'> {
  isVisible?: boolean
  /** The user wants to close the sheet. */
  onClose?: () => void
  data?: readonly Row[]
  /** Stands under the list. */
  renderBottomAction?: () => ReactNode
  /** A text button at the right end of the sheet's head. */
  rightAction?: { title: string; titleStyle?: StyleProp<TextStyle>; onPress: () => void }
  /** The sheet has gone. */
  onModalHide?: () => void
  contentStyle?: StyleProp<ViewStyle>
  contentBackground?: string
  Separator?: FlatListProps<Row>['ItemSeparatorComponent']
}

/** A list in a panel at the bottom edge. What the sheet does not know itself goes to the list. */
export const ActionSheet = <Row,>({
  isVisible = false,
  onClose,
  data = [],
  renderBottomAction,
  rightAction,
  onModalHide,
  contentStyle,
  contentBackground = colors.contentBackground,
  Separator,
  ...list
}: ActionSheetProps<Row>) => {
  const scrolled = useRef(0)
  // It opens anew at its top.
  if (!isVisible) scrolled.current = 0
  return (
    <BottomPanel
      isVisible={isVisible}
      onClose={onClose}
      onModalHide={onModalHide}
      canSwipe={() => scrolled.current <= 0}
      style={[{ backgroundColor: contentBackground }, contentStyle]}
    >
      <SwipeBar containerStyle={styles.top} />
      <View style={styles.head}>
        {rightAction && (
          <PlatformTouchable onPress={rightAction.onPress}>
            <Text style={[styles.headTitle, rightAction.titleStyle]}>{rightAction.title}</Text>
          </PlatformTouchable>
        )}
      </View>
      <FlatList
        keyExtractor={(row, position) => `data-${row}-${position}`}
        ItemSeparatorComponent={Separator}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="interactive"
        onScroll={({ nativeEvent }) => {
          scrolled.current = nativeEvent.contentOffset.y
        }}
        {...list}
        data={data}
        style={styles.list}
        contentContainerStyle={styles.rows}
      />
      {renderBottomAction?.()}
    </BottomPanel>
  )
}

const styles = StyleSheet.create({
  swipeBar: { width: '100%', alignItems: 'center' },
  grip: { width: 38, height: 4, borderRadius: 2, backgroundColor: colors.grey5 },
  top: { marginTop: 16 },
  head: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.grey5,
  },
  headTitle: { ...text.bold, color: colors.title },
  list: { flexGrow: 0, flexShrink: 1 },
  rows: { paddingBottom: 16 },
})
