import { NavigationContext } from '@react-navigation/native'
import { type ReactNode, useContext } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { ApiKey } from '../../network/ApiEndpoints'
import { AppColors } from '../AppColors'
import { AppHeader } from './AppHeader'
import { AppStatusBar, type StatusBarLook } from './AppStatusBar'
import { KeyboardSpace } from './KeyboardSpace'
import { LoadingOverlay } from './LoadingOverlay'
import { TransparentBackHeader } from './TransparentBackHeader'
import { useInsets } from './useInsets'
import { WhiteTitleHeader } from './WhiteTitleHeader'

const white: StatusBarLook = { statusBarColor: AppColors.white, barStyle: 'dark-content', translucent: false }
const purple: StatusBarLook = { statusBarColor: AppColors.appHeaderTop, barStyle: 'light-content' }

const forms = {
  white,
  blue: purple,
  gradient: purple,
  /** The gradient with the logo in place of a title. */
  logo: purple,
  /** The plain white bar of lists and forms. */
  plain: white,
  /** Buttons over the screen's own picture, which reaches up under the status bar. */
  over: { statusBarColor: 'transparent', translucent: true },
  none: white,
} satisfies Record<string, StatusBarLook>

interface Props {
  header?: keyof typeof forms
  title?: string
  /** Goes back when absent; `null` for a screen without a way back. */
  onBack?: (() => void) | null
  /** A text button at the right of the white and blue headers. */
  right?: { text: string; onPress: () => void }
  /** The screen's own controls at the right of the header. */
  controls?: ReactNode
  /** Covers the screen while true, or while a request to one of these runs. */
  loading?: boolean | ApiKey[]
  /** For a screen in a tab: the tab bar keeps the lower edge free. */
  inTab?: boolean
  /** For screens to type in: they end above the keyboard. */
  aboveKeyboard?: boolean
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
  loading,
  inTab,
  aboveKeyboard = false,
  style,
  children,
}: Props) => {
  const navigation = useContext(NavigationContext)
  const { top, bottom, left, right: end } = useInsets()
  const bar = forms[header]
  const Body = aboveKeyboard ? KeyboardSpace : View
  const back = onBack === undefined ? () => navigation?.goBack() : (onBack ?? undefined)
  return (
    <View
      style={[
        styles.screen,
        { paddingBottom: inTab ? 0 : bottom, paddingLeft: left, paddingRight: end },
        style,
      ]}
    >
      <AppStatusBar {...bar} />
      {header !== 'over' && <View style={{ height: top, backgroundColor: bar.statusBarColor }} />}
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
      {header === 'over' && (
        <TransparentBackHeader back={back} title={title}>
          {controls}
        </TransparentBackHeader>
      )}
      <Body style={styles.body}>{children}</Body>
      {loading && <LoadingOverlay visible={loading === true} urls={loading === true ? [] : loading} />}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.ground },
  body: { flex: 1 },
})
