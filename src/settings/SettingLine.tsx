import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../components/AppColors'
import { Icon, type IconName } from '../components/Icon'
import { PlatformTouchable } from '../components/PlatformTouchable'
import { text } from '../components/textStyles'

interface Props {
  title: string
  icon?: IconName
  /** A smaller line below the title. */
  hint?: string
  onPress?: () => void
  /** Stands at the right end. */
  children?: ReactNode
}

/** A line of a settings menu. */
export const SettingLine = ({ title, icon, hint, onPress, children }: Props) => {
  const content = (
    <>
      {icon && <Icon name={icon} color={AppColors.appText} />}
      <View style={styles.words}>
        <Text style={text.bold}>{title}</Text>
        {!!hint && <Text style={styles.hint}>{hint}</Text>}
      </View>
      {children}
    </>
  )
  return onPress ? (
    <PlatformTouchable onPress={onPress} style={styles.row}>
      {content}
    </PlatformTouchable>
  ) : (
    <View style={styles.row}>{content}</View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 60,
    paddingVertical: 8,
    paddingHorizontal: 20,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
  },
  words: { flex: 1 },
  hint: { ...text.small, marginTop: 2 },
})
