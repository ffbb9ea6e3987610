import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../../components/AppColors'
import { Icon, type IconName } from '../../../../components/Icon'
import { IconButton } from '../../../../components/IconButton'
import { PlatformTouchable } from '../../../../components/PlatformTouchable'
import { Picture } from '../../../../components/pictures/Picture'
import { text, textScale } from '../../../../components/textStyles'
import { Link } from '../../../../components/texts/Link'
import { OnOff } from '../../../../forms/inputs/OnOff'
import { SwipeRow } from '../../../../lists/cards/SwipeRow'
import { Strings } from '../../../../localization/Strings'
import { orReload } from '../../../../network/orReload'
import type { Answer } from '../../../../network/request'
import type { Switch } from '../../../../settings/SettingRows'
import { useSaved } from '../../../../settings/useSaved'
import { useAppDispatch } from '../../../../store/AppStore'
import type { AppThunk } from '../../../../store/actions'
import { askFirst } from '../../../../utils/ask'
import { showWorking } from '../../../../utils/notices'
import type { AppPicture } from '../../../../utils/pictures/pictures'
import { useSending } from '../../../../utils/useSending'
import type { Opens } from './EntryPanel'

/** Rows take turns with them. They mean nothing. */
const colours = [
  '#5e28c0',
  '#c2185b',
  '#00838f',
  '#da9700',
  '#2e7d32',
  '#1565c0',
  '#d84315',
  '#6a1b9a',
  '#558b2f',
  '#455a64',
]

/** What a row of a list shows, and what can be done with it. */
export interface AdminLine {
  title?: string
  icon?: IconName
  /** In place of an icon. */
  picture?: { source?: string; standIn: AppPicture }
  details?: { label: string; value?: string; open?: () => void }[]
  open?: () => void
  switch?: Pick<Switch, 'value' | 'save'>
  /** These two stand behind the row. */
  edit?: Opens
  remove?: { question?: string; send: () => AppThunk<Promise<Answer>> }
  /** Not the page's own to delete. */
  isLocked?: boolean
}

const SourceSwitch = ({ label, value: held, save }: AdminLine['switch'] & { label: string }) => {
  const { value, change, isSending } = useSaved(held, save)
  return <OnOff label={label} value={value} disabled={isSending} onValueChange={change} />
}

interface Props extends AdminLine {
  index: number
  onOpen: (opens: Opens) => void
  /** Asks for the list anew. */
  reload: () => void
}

/** A row of what a page keeps. */
export const AdminRow = ({ title = '', icon, picture, details = [], open, index, onOpen, ...row }: Props) => {
  const dispatch = useAppDispatch()
  const colour = colours[index % colours.length]
  const { edit, remove, isLocked, reload } = row
  const { send } = useSending()
  const drop = () => remove && send(() => showWorking(dispatch(orReload(remove.send(), reload))))
  /** A link within a button would be out of reach for some: the title is one too, then. */
  const hasLink = details.some(({ value, open }) => value && open)
  const actions = [
    edit && {
      icon: 'create-outline' as const,
      label: `${Strings.edit} ${title}`,
      color: AppColors.appTheme,
      onPress: () => onOpen(edit),
    },
    remove &&
      !isLocked && {
        icon: 'trash-outline' as const,
        label: `${Strings.delete} ${title}`,
        color: AppColors.appRed,
        onPress: () => askFirst(remove.question, drop),
      },
  ].filter(action => !!action)
  return (
    <SwipeRow action={actions}>
      {swipe => (
        <View style={[styles.row, { borderLeftColor: colour }, isLocked && styles.locked]}>
          <PlatformTouchable
            disabled={!open}
            accessible={!hasLink}
            accessibilityRole={open && !hasLink ? 'button' : undefined}
            accessibilityLabel={open && !hasLink ? title : undefined}
            tabIndex={hasLink ? -1 : undefined}
            onPress={open}
            style={styles.main}
          >
            {picture ? (
              <Picture source={picture.source} kind={picture.standIn} style={styles.picture} />
            ) : (
              icon && <Icon name={icon} color={colour} />
            )}
            <View style={styles.words}>
              <Link numberOfLines={2} onPress={hasLink ? open : undefined} style={text.bold}>
                {title}
              </Link>
              {details.map(({ label, value, open }) =>
                value ? (
                  <View key={label} style={styles.detail}>
                    <Text style={styles.label}>{label}</Text>
                    <Link numberOfLines={1} onPress={open} style={[styles.value, open && styles.link]}>
                      {value}
                    </Link>
                  </View>
                ) : null,
              )}
            </View>
          </PlatformTouchable>
          {row.switch && <SourceSwitch label={title} {...row.switch} />}
          {actions.length > 0 ? (
            <IconButton
              icon="ellipsis-horizontal"
              label={`${Strings.more} ${title}`}
              size={18}
              color={AppColors.appText}
              onPress={swipe}
            />
          ) : (
            open && <Icon name="chevron-forward" size={20} color={AppColors.appText} />
          )}
        </View>
      )}
    </SwipeRow>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    paddingRight: 16,
    borderLeftWidth: 4,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
  locked: { backgroundColor: AppColors.line },
  main: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 12,
    paddingLeft: 14,
  },
  picture: { width: 64, height: 64, borderRadius: 10, backgroundColor: AppColors.line },
  words: { flex: 1, gap: 2 },
  // Large texts take a second line.
  detail: { flexDirection: 'row', flexWrap: textScale > 1.2 ? 'wrap' : 'nowrap', columnGap: 4 },
  label: { ...text.small, flexShrink: 0 },
  value: { ...text.small, flexShrink: 1 },
  link: { color: AppColors.link },
})
