import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Picture } from '../../../components/pictures/Picture'
import { StyleHelpers } from '../../../components/StyleHelpers'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { pageKinds, pageName } from '../../../records/pageKinds'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { access, accessTo } from '../../../session/rights'
import { type Choice, type Setting, SettingRows } from '../../../settings/SettingRows'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import type { ServerRecord } from '../../../types'
import { type HomeKind, homes } from '../home/homes'
import { useOpenPage } from '../useOpenPage'
import { EnablvOrevivSwitch } from './GivingSwitch'
import { type MenuRow, menus } from './menus'

/** The settings of a page, for those who run it. */
const PageSettings = ({ kind, navigation }: { kind: HomeKind } & ScreenProps) => {
  const dispatch = useAppDispatch()
  const { rows, load, refusal, subtitle } = menus[kind]
  const { banner, bannerStandIn } = homes[kind]
  const { id, page, missing } = useOpenPage(kind)
  const isAccount = useAppSelector(state => kind === 'parish' && state.parishReducer.isParishLogin)
  const [settings, setSettings] = useState<ServerRecord>({})

  useEffect(() => {
    dispatch(load(id)).then(({ outcome, reply }) => {
      if (outcome === 'ok') setSettings(reply.response?.settingData ?? reply.response ?? {})
    })
  }, [dispatch, load, id])

  if (!page) return <Screen header="over">{missing}</Screen>

  const level = isAccount ? access.admin : accessTo(kind, page)
  const { fields, standIn } = pageKinds[kind]
  const isCreator = page[fields.creator] === AppSingleToken._id
  const settingOf = ({ title, icon, needs, choice, opens }: MenuRow): Setting => {
    const line = { title: title(page), icon, refusal: level < needs ? String(Strings[refusal]) : undefined }
    if (!choice)
      return { ...line, opens: () => opens && navigation.navigate(opens.route, opens.params(page)) }
    const { field, options, question, save, stored } = choice
    const value = settings[field] ?? page[field]
    return {
      ...line,
      choice: {
        options,
        question,
        value: value === undefined ? undefined : Number(value),
        save: (value: number) => async dispatch => {
          const answer = await dispatch(save(id, value))
          if (answer.outcome === 'ok' && stored) dispatch(stored(value))
          return answer
        },
      } as Choice,
    }
  }
  return (
    <Screen header="over" loading={['updateGroupSetting', 'updateBusinessSetting', 'parishSetting']}>
      <Picture source={page[banner]} kind={bannerStandIn} style={styles.banner} />
      <ScrollView contentContainerStyle={styles.column}>
        <View style={styles.card}>
          <Picture source={page[fields.picture]} kind={standIn} style={styles.picture} />
          <Text accessibilityRole="header" numberOfLines={2} style={styles.name}>
            {pageName(kind, page).trim()}
          </Text>
          <Text style={styles.subtitle}>{subtitle(page)}</Text>
          <SettingRows
            rows={rows.filter(({ isHidden, needs }) => !isHidden || level >= needs).map(settingOf)}
          />
          {(isCreator || Number(page.coAdminStatus) === 2) && (
            <EnablvOrevivSwitch id={id} entityName={kind} entityDetail={page} />
          )}
        </View>
      </ScrollView>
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
