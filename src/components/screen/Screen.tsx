import { NavigationContext } from '@react-navigation/native'
import { type ReactNode, useContext } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context'
import type { ApiKey } from '../../network/ApiEndpoints'
import { isAndroid } from '../../utils/AppConstants'
import { statusBarHeightForAll } from '../../utils/layout'
import { AppColors } from '../AppColors'
import { AppHeader } from './AppHeader'
import { AppStatusBar, type StatusBarLook } from './AppStatusBar'
import { LoadingOverlay } from './LoadingOverlay'
import { TransparentBackHeader } from './TransparentBackHeader'
import { WhiteTitleHeader } from './WhiteTitleHeader'

interface Form {
  bar: StatusBarLook
  /** Room for the status bar that the header itself brings; the screen adds what is missing. */
  room: number
}

const white: StatusBarLook = { statusBarColor: AppColors.white, barStyle: 'dark-content', translucent: false }
const purple: StatusBarLook = { statusBarColor: AppColors.appHeaderTop, barStyle: 'light-content' }

const forms = {
  white: { bar: white, room: 0 },
  blue: { bar: purple, room: statusBarHeightForAll() },
  gradient: { bar: purple, room: statusBarHeightForAll() },
  /** The gradient with the logo in place of a title. */
  logo: { bar: purple, room: statusBarHeightForAll() },
  /** The plain white bar of lists and forms. */
  plain: { bar: white, room: isAndroid ? 13 : 0 },
  /** Buttons over the screen's own picture, which reaches up under the status bar. */
  over: { bar: { statusBarColor: 'transparent', translucent: true }, room: Number.POSITIVE_INFINITY },
  none: { bar: white, room: 0 },
} satisfies Record<string, Form>

interface Props {
  header?: keyof typeof forms
  title?: string
  /** Goes back when absent; `null` for a screen without a way back. */
  onBack?: (() => void) | null
  /** A text button at the right of the white and blue headers. */
  right?: { text: string; onPress: () => void }
  /** The screen's own controls at the right of the header. */
  controls?: ReactNode
  /** The button with three dots of the header `over`. */
  onOptions?: () => void
  /** Covers the screen while true, or while a request to one of these runs. */
  loading?: boolean | ApiKey[]
  /** For a screen in a tab: the tab bar keeps the lower edge free. */
  inTab?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** The frame of a screen: status bar, safe area, header, ground, and the sign that covers it while it waits. */
export const Screen = ({
  header = 'white',
  title,
  onBack,
  right,
  controls,
  onOptions,
  loading,
  inTab,
  style,
  children,
}: Props) => {
  const navigation = useContext(NavigationContext)
  const insets = useContext(SafeAreaInsetsContext) ?? initialWindowMetrics?.insets
  const { bar, room }: Form = forms[header]
  const back = onBack === undefined ? () => navigation?.goBack() : (onBack ?? undefined)
  return (
    <View style={[styles.screen, { paddingBottom: inTab ? 0 : insets?.bottom }, style]}>
      <AppStatusBar {...bar} />
      <View style={{ height: Math.max(0, (insets?.top ?? 0) - room), backgroundColor: bar.statusBarColor }} />
      {header === 'plain' && <WhiteTitleHeader title={title} onBackPress={back} />}
      {(header === 'white' || header === 'blue' || header === 'gradient' || header === 'logo') && (
        <AppHeader
          type={header}
          isImage={header === 'logo'}
          title={title}
          backBtnClick={back}
          isShowRightView={!!right}
          rightTxt={right?.text}
          onClickRightTxt={right?.onPress}
          isChildView={!!controls}
        >
          {controls}
        </AppHeader>
      )}
      <View style={styles.body}>{children}</View>
      {header === 'over' && <TransparentBackHeader back={back} options={onOptions} />}
      <LoadingOverlay visible={loading === true} urls={Array.isArray(loading) ? loading : undefined} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#f4f5f7' },
  body: { flex: 1 },
})
