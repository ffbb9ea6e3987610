import type { ReactElement } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon, type IconName } from '../../../components/Icon'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { MoreActions } from '../../../components/sheets/ActionSheetKit'
import { mostInBars, text } from '../../../components/textStyles'
import { type StringKey, Strings } from '../../../localization/Strings'
import type { Attachment, Source } from './publishing/attachments'

const buttons: { kind: Attachment['kind']; icon: IconName; label: StringKey; take: StringKey }[] = [
  { kind: 'photo', icon: 'image-outline', label: 'addPhoto', take: 'takePhoto' },
  { kind: 'video', icon: 'videocam-outline', label: 'addVideo', take: 'recordVideo' },
]

interface SourceProps {
  kind: Attachment['kind']
  take: StringKey
  add: Props['add']
  button: (open: () => void) => ReactElement
}

/** Asks whether to take a photo or a video now, or to choose one. */
export const SourceChoice = ({ kind, take, add, button }: SourceProps) => (
  <MoreActions
    actions={[
      {
        key: 'camera',
        label: Strings[take],
        icon: { name: kind === 'photo' ? 'camera-outline' : 'videocam-outline' },
        onPress: () => add(kind, 'camera'),
      },
      {
        key: 'gallery',
        label: Strings.chooseLibrary,
        icon: { name: 'images-outline' },
        onPress: () => add(kind, 'gallery'),
      },
      { key: 'cancel', label: Strings.cancel, icon: { name: 'close' }, onPress: () => {} },
    ]}
    customButton={button}
  />
)

interface Props {
  /** Whether something may be attached now. */
  mayAdd: () => boolean
  add: (kind: Attachment['kind'], from: Source) => void
}

/** The ways to attach a photo or a video. */
export const MediaBar = ({ mayAdd, add }: Props) => (
  <View style={styles.bar}>
    {buttons.map(({ kind, icon, label, take }) => (
      <SourceChoice
        key={kind}
        {...{ kind, take, add }}
        button={open => (
          <PlatformTouchable onPress={() => mayAdd() && open()} style={styles.button}>
            <Icon name={icon} size={22} color={AppColors.appTheme} />
            <Text numberOfLines={2} maxFontSizeMultiplier={mostInBars} style={styles.label}>
              {Strings[label]}
            </Text>
          </PlatformTouchable>
        )}
      />
    ))}
  </View>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  button: {
    flex: 1,
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 6,
  },
  label: { ...text.barButton, flexShrink: 1 },
})
