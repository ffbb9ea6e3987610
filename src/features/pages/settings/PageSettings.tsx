import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { Picture } from '../../../components/pictures/Picture'
import { StyleHelpers } from '../../../components/StyleHelpers'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { pageKinds, pageName } from '../../../records/pageKinds'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import type { ServerRecord } from '../../../types'
import { toastError } from '../../../utils/notices'
import { type HomeKind, homes } from '../home/homes'
import { access, accessTo } from '../rights'
import { useOwnPage } from '../useOwnPage'
import { EnablvOrevivSwitch } from './GivingSwitch'
import { type MenuRow, menus } from './menus'
import { SingleChoiceModal } from './SingleChoiceModal'
import { settingRow } from './settingRow'
import { useChoice } from './useChoice'

/** The settings of a page, for those who run it. */
const PageSettings = ({ kind, navigation }: { kind: HomeKind } & ScreenProps) => {
  const dispatch = useAppDispatch()
  const { rows, load, refusal, subtitle } = menus[kind]
  const { banner, bannerStandIn } = homes[kind]
  const { id, page, missing } = useOwnPage(kind)
  const isAccount = useAppSelector(state => kind === 'parish' && state.parishReducer.isParishLogin)
  // Of a parish, the server tells it beside the record.
  const role = useAppSelector(state => (kind === 'parish' ? state.parishReducer : page)?.coAdminStatus)
  const [settings, setSettings] = useState<ServerRecord>({})
  const choosing = useChoice(id, field => settings[field] ?? page?.[field])

  useEffect(() => {
    dispatch(load(id)).then(({ outcome, reply }) => {
      if (outcome === 'ok') setSettings(reply.response?.settingData ?? reply.response ?? {})
    })
  }, [dispatch, load, id])

  if (!page) return <Screen header="over">{missing}</Screen>

  const level = isAccount ? access.admin : accessTo(kind, { ...page, coAdminStatus: role })
  const { fields, standIn } = pageKinds[kind]
  const isCreator = page[fields.creator] === AppSingleToken._id
  const press = ({ needs, choice, opens }: MenuRow) => {
    if (level < needs) return toastError(String(Strings[refusal]))
    if (choice) choosing.open(choice)
    if (opens) navigation.navigate(opens.route, opens.params(page))
  }
  return (
    <Screen header="over" loading={['updateGroupSetting', 'updateBusinessSetting', 'parishSetting']}>
      <Picture source={page[banner]} kind={bannerStandIn} style={styles.banner} />
      <ScrollView contentContainerStyle={styles.column}>
        <View style={styles.card}>
          <Picture source={page[fields.picture]} kind={standIn} style={styles.picture} />
          <Text accessibilityRole="header" numberOfLines={1} style={styles.name}>
            {pageName(kind, page).trim()}
          </Text>
          <Text style={styles.subtitle}>{subtitle(page)}</Text>
          {rows
            .filter(({ isHidden, needs }) => !isHidden || level >= needs)
            .map(row => (
              <PlatformTouchable key={row.title(page)} onPress={() => press(row)} style={settingRow.row}>
                <Icon name={row.icon} color={AppColors.appText} />
                <Text numberOfLines={1} style={settingRow.title}>
                  {row.title(page)}
                </Text>
                {row.opens && <Icon name="chevron-forward" size={20} color={AppColors.appText} />}
              </PlatformTouchable>
            ))}
          {(isCreator || Number(role) === 2) && (
            <EnablvOrevivSwitch id={id} entityName={kind} entityDetail={page} />
          )}
        </View>
      </ScrollView>
      <SingleChoiceModal
        visible={choosing.isOpen}
        title={choosing.choice ? String(Strings[choosing.choice.title]) : ''}
        options={choosing.choice?.options ?? []}
        value={choosing.value}
        onChange={choosing.setValue}
        onCancel={choosing.cancel}
        onSave={choosing.save}
      />
    </Screen>
  )
}

const settingsOf = (kind: HomeKind) => (props: ScreenProps) => <PageSettings kind={kind} {...props} />
export const GroupSetting = settingsOf('group')
export const BusinessSettings = settingsOf('business')
export const ParishSettings = settingsOf('parish')

const styles = StyleSheet.create({
  banner: { position: 'absolute', top: 0, width: '100%', height: StyleHelpers.height(42) },
  column: { flexGrow: 1, paddingTop: StyleHelpers.height(25) },
  card: {
    flexGrow: 1,
    paddingTop: 24,
    paddingBottom: 32,
    borderTopLeftRadius: 25,
    borderTopRightRadius: 25,
    backgroundColor: AppColors.white,
  },
  picture: { alignSelf: 'center', width: 84, height: 84, borderRadius: 42, backgroundColor: AppColors.line },
  name: { ...text.title, marginTop: 12, paddingHorizontal: 20, textAlign: 'center' },
  subtitle: { ...text.small, marginTop: 2, marginBottom: 18, textAlign: 'center' },
})
