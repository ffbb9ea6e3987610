import { LinearGradient } from 'expo-linear-gradient'
import { Fragment, type ReactNode } from 'react'
import { Image, StyleSheet, Text, View } from 'react-native'
import { Strings } from '../../localization/Strings'
import { AppColors } from '../AppColors'
import { IconButton } from '../IconButton'
import { PlatformTouchable } from '../PlatformTouchable'
import { mostInBars, text, textScale } from '../textStyles'
import { Link } from '../texts/Link'
import { AppHeaderStyles } from './AppHeaderStyles'
import { HeardTitle } from './HeardTitle'
import { useHeading } from './ReadingPlace'

interface AppHeaderProps {
  /** "white", "blue", or the gradient form for anything else. */
  type: string
  title?: string
  /** Makes the title of the white and blue forms a link. */
  onTitle?: () => void
  /** The arrow of the white and blue forms shows only when this is given. */
  backBtnClick?: () => void
  isTransparent?: boolean
  isShowRightView?: boolean
  rightTxt?: string
  onClickRightTxt?: () => void
  /** Shows the children: the screen's own controls, at the right. */
  isChildView?: boolean
  /** The gradient form shows the logo, and only readers hear the title. */
  isImage?: boolean
  children?: ReactNode
}

const cut = (title = '') => (title.length > 25 ? `${title.slice(0, 24)}..` : title)

/** The title bar of most screens. */
export const AppHeader = ({ type, title, isTransparent, isImage, children, ...props }: AppHeaderProps) => {
  const isPlain = type === 'white' || type === 'blue'
  const onTitle = isPlain ? props.onTitle : undefined
  const ink = type === 'white' ? AppColors.headerContent : AppColors.white
  const heading = useHeading()
  // A link is no heading by itself.
  const Frame = onTitle ? View : Fragment
  const row = (
    <View style={AppHeaderStyles.headerHeightStyle}>
      <View style={[AppHeaderStyles.subView, styles.title, props.isShowRightView && styles.besideText]}>
        {isImage && !isPlain ? (
          <>
            {title && <HeardTitle title={title} />}
            <Image source={mark} resizeMode="contain" accessibilityLabel="Pewfold" style={styles.logo} />
          </>
        ) : (
          <Frame {...(onTitle && { accessibilityRole: 'header', style: styles.frame })}>
            <Link
              ref={heading}
              accessibilityRole={onTitle ? 'link' : 'header'}
              onPress={onTitle}
              accessibilityLabel={title}
              numberOfLines={2}
              maxFontSizeMultiplier={mostInBars}
              style={[AppHeaderStyles.headerTitleStyle, styles.text, { color: ink }, onTitle && styles.link]}
            >
              {cut(title)}
            </Link>
          </Frame>
        )}
      </View>
      {(props.backBtnClick || !isPlain) && (
        <IconButton
          icon="arrow-back"
          label={Strings.goBack}
          color={type === 'white' ? AppColors.black : ink}
          hitSlop={25}
          onPress={props.backBtnClick}
          style={[AppHeaderStyles.headerBackBtnStyle, styles.back]}
        />
      )}
      <View style={styles.right}>
        {isPlain && props.isShowRightView && (
          <PlatformTouchable onPress={props.onClickRightTxt} style={styles.rightButton}>
            <Text maxFontSizeMultiplier={mostInBars} style={styles.rightText}>
              {props.rightTxt}
            </Text>
          </PlatformTouchable>
        )}
        {props.isChildView && children}
      </View>
    </View>
  )
  if (!isPlain)
    return <LinearGradient colors={[AppColors.appHeaderTop, AppColors.appHeaderBottom]}>{row}</LinearGradient>
  const bar = type === 'white' ? AppHeaderStyles.headerViewStyle : styles.blue
  return <View style={[bar, isTransparent && styles.transparent]}>{row}</View>
}

const mark = require('../../../assets/mark.png')

const styles = StyleSheet.create({
  logo: { width: 60, height: 36 },
  frame: { flexShrink: 1 },
  link: { textDecorationLine: 'underline' },
  title: { paddingHorizontal: 64 },
  besideText: textScale > 1.2 ? { paddingLeft: 48, paddingRight: 112 } : { paddingHorizontal: 92 },
  text: { textAlign: 'center' },
  back: { top: 0, bottom: 0, alignItems: 'flex-start', paddingLeft: 6 },
  right: {
    position: 'absolute',
    right: 10,
    top: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  // As wide as the frame of the focus needs.
  rightButton: { paddingVertical: 15, paddingHorizontal: 10, marginRight: -10 },
  rightText: { ...text.barButton, textAlign: 'center' },
  blue: {
    backgroundColor: AppColors.appHeaderTop,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
  },
  transparent: { backgroundColor: AppColors.trasparent, borderColor: AppColors.trasparent },
})
