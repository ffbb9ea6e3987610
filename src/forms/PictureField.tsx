import { useEffect } from 'react'
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../components/AppColors'
import { Icon } from '../components/Icon'
import { PlatformTouchable } from '../components/PlatformTouchable'
import { Picture } from '../components/pictures/Picture'
import { usePhoto } from '../components/pictures/usePhoto'
import { MoreActions } from '../components/sheets/ActionSheetKit'
import { mostInBars, text } from '../components/textStyles'
import type { Size } from '../platform/pictureSize/types'
import type { AppPicture } from '../utils/pictures/pictures'
import { useFault } from './Fault'
import type { Report } from './fields'

interface Props {
  label: string
  value: string
  onChange: (address: string, small: string) => void
  report: Report
  standIn: AppPicture
  size?: Size
  smallSize?: number
  look?: 'banner' | 'over'
  isRequired?: boolean
}

/** A picture to tap and replace. */
export const PictureField = ({
  label,
  value,
  onChange,
  report,
  standIn,
  look,
  isRequired,
  ...sizes
}: Props) => {
  const fault = useFault()
  const { shown, address, small, isUploading, actions, set } = usePhoto(value, sizes.size, sizes.smallSize)
  // biome-ignore lint/correctness/useExhaustiveDependencies: only what the picture itself does counts
  useEffect(() => {
    if (address !== value) onChange(address, small)
    report({ isWaiting: isUploading })
  }, [address, isUploading])
  // Another field may bring a picture of its own.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change from outside counts
  useEffect(() => {
    if (address !== value) set(value)
  }, [value])
  return (
    <MoreActions
      actions={actions}
      customButton={open => (
        <PlatformTouchable
          accessibilityLabel={label}
          disabled={isUploading}
          {...fault}
          onPress={open}
          style={[
            look === 'banner' ? styles.banner : styles.square,
            look === 'over' && styles.over,
            fault && styles.wrong,
          ]}
        >
          {!!shown && <Picture source={shown} kind={standIn} style={styles.picture} />}
          <View style={[styles.sign, shown && !isUploading ? styles.corner : styles.cover]}>
            {isUploading ? (
              <ActivityIndicator color={AppColors.white} />
            ) : (
              <Icon name="camera" color={AppColors.white} />
            )}
            {!shown && (
              <Text maxFontSizeMultiplier={mostInBars} style={styles.label}>
                {label}
                {isRequired && ' *'}
              </Text>
            )}
          </View>
        </PlatformTouchable>
      )}
    />
  )
}

const styles = StyleSheet.create({
  banner: {
    marginTop: -12,
    marginBottom: 12,
    marginHorizontal: -20,
    height: 200,
    overflow: 'hidden',
    backgroundColor: AppColors.line,
  },
  square: {
    alignSelf: 'center',
    width: 120,
    height: 120,
    marginTop: 8,
    marginBottom: 12,
    borderRadius: 20,
    borderWidth: 4,
    borderColor: AppColors.white,
    overflow: 'hidden',
    backgroundColor: AppColors.line,
  },
  over: { marginTop: -72 },
  wrong: { borderColor: AppColors.appRed },
  picture: { width: '100%', height: '100%' },
  sign: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    backgroundColor: AppColors.veil,
  },
  cover: { top: 0, right: 0, bottom: 0, left: 0 },
  corner: { right: 8, bottom: 8, width: 34, height: 34, borderRadius: 17 },
  label: { ...text.barButton, color: AppColors.white, textAlign: 'center' },
})
