import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { MainButton } from '../../../components/MainButton'
import { KeyboardSpace } from '../../../components/screen/KeyboardSpace'
import { Screen } from '../../../components/screen/Screen'
import { MoreActions } from '../../../components/sheets/ActionSheetKit'
import { LinkButtonsEditor } from '../../../forms/LinkButtonsEditor'
import { Lost } from '../../../lists/Lost'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { useAppDispatch } from '../../../store/AppStore'
import type { AppThunk } from '../../../store/actions'
import type { ServerRecord } from '../../../types'
import { ask } from '../../../utils/ask'
import { firstError } from '../../../utils/firstError'
import { showDialog, toastError } from '../../../utils/notices'
import { usePhoto } from '../../../utils/pictures/usePhoto'
import { fetchPage } from '../fetchPage'
import { FieldRow } from './FieldRow'
import { type FormKind, noValues, type Saving, type Values } from './formKind'
import { PagePictures } from './PagePictures'
import { usePageUserName } from './usePageUserName'
import { askWithoutTerms, needsWePay, WePayTerms } from './WePayTerms'

interface Props extends Pick<ScreenProps, 'route'> {
  form: FormKind
  navigation: Pick<ScreenProps['navigation'], 'goBack'>
  /** Stands in a tab, under the header of another screen. */
  isTab?: boolean
}

const bannerSize = { width: 400, height: 250 }

const Form = ({ form, record, route, navigation, isTab }: Props & { record?: ServerRecord }) => {
  const dispatch = useAppDispatch()
  const isEdit = !!record
  const { params } = route
  const [values, setValues] = useState<Values>(() => ({ ...noValues, ...form.start?.(record, params) }))
  const [isSending, setIsSending] = useState(false)
  const picture = usePhoto(values.picture)
  const banner = usePhoto(values.banner, bannerSize)

  const change = (changes: Partial<Values>) =>
    setValues(held => ({ ...held, ...changes, ...form.settle?.(held, changes) }))
  const userName = usePageUserName(record?.userName ?? '', form.userNameWarning, name =>
    change({ userName: name }),
  )

  const all: Values = { ...values, picture: picture.address, banner: banner.address }
  const saving: Saving = { values: all, record, params, close: navigation.goBack }
  const run = async (work: (saving: Saving) => AppThunk<Promise<unknown>>) => {
    setIsSending(true)
    await dispatch(work(saving))
    setIsSending(false)
  }
  const save = () => {
    const isOwnName = userName.state === 'free'
    const fault = firstError([
      ...form.rules(all, isEdit),
      [!isOwnName, Strings.pleaseEnter + Strings.validUsername],
    ])
    if (fault) return toastError(fault, 'long')
    const send = () => run(form.save)
    if (needsWePay(all) && !all.acceptWepay) askWithoutTerms(send)
    else if (form.notice)
      showDialog({ text: String(Strings[form.notice]), buttons: [{ text: Strings.ok, onPress: send }] })
    else send()
  }

  const { remove } = form
  const menu = isEdit && remove && (
    <MoreActions
      actions={[
        {
          key: 'delete',
          label: Strings.delete,
          icon: { name: 'trash-outline', color: AppColors.appRed },
          onPress: () => ask(remove.question(), () => run(remove.send)),
        },
      ]}
    />
  )
  const isUploading = picture.isUploading || banner.isUploading
  const content = (
    <KeyboardSpace style={styles.white}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.end}>
        {form.hasPictures !== 'none' && (
          <PagePictures
            kind={form.kind}
            picture={picture}
            banner={form.hasPictures === 'both' ? banner : undefined}
          />
        )}
        <View style={styles.fields}>
          {form.fields(values, isEdit, params).map(field => (
            <FieldRow key={`${field.type} ${field.label}`} {...{ field, values, change, userName }} />
          ))}
          {needsWePay(values) && (
            <WePayTerms
              isAccepted={values.acceptWepay}
              onChange={acceptWepay => change({ acceptWepay })}
              accountCountry={record?.acc_country}
            />
          )}
        </View>
        {form.hasLinks && (
          <LinkButtonsEditor buttonList={values.buttons} callBack={buttons => change({ buttons })} />
        )}
        <MainButton
          text={form.submit(isEdit).toUpperCase()}
          disabled={isUploading || isSending}
          onPress={save}
          style={styles.submit}
        />
      </ScrollView>
    </KeyboardSpace>
  )
  if (isTab) return content
  return (
    <Screen title={form.title(isEdit)} controls={menu || undefined} loading={isSending} style={styles.screen}>
      {content}
    </Screen>
  )
}

/**
 * The form of a page, new or to be changed. A page comes whole from the server first: a row of a list does not hold
 * all that the form would send back.
 */
export const PageForm = (props: Props) => {
  const { form, route } = props
  const dispatch = useAppDispatch()
  const [id] = useState(() => form.subject(route.params ?? {}))
  const [record, setRecord] = useState<ServerRecord>()
  const [isLost, setIsLost] = useState(false)
  const load = () => {
    if (!id) return
    setIsLost(false)
    dispatch(fetchPage(form.kind, id)).then(page => (page ? setRecord(page) : setIsLost(true)))
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(load, [])
  if (id && !record)
    return (
      <Screen title={form.title(true)} loading={!isLost}>
        {isLost && <Lost retry={load} alone />}
      </Screen>
    )
  return <Form {...props} record={record} />
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  white: { backgroundColor: AppColors.white },
  end: { paddingBottom: 40 },
  fields: { paddingHorizontal: 20, paddingTop: 12 },
  submit: { marginHorizontal: 20, marginTop: 24 },
})
