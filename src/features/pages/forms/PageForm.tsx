import { useEffect, useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Loader } from '../../../components/screen/Loader'
import { Screen } from '../../../components/screen/Screen'
import { MoreActions } from '../../../components/sheets/ActionSheetKit'
import { text } from '../../../components/textStyles'
import { Form } from '../../../forms/Form'
import { Lost } from '../../../lists/paging/Lost'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { fetchPage } from '../../../network/openPage'
import type { AnyPage } from '../../../records/pageKinds'
import { useAppDispatch } from '../../../store/AppStore'
import { ask } from '../../../utils/ask'
import { showDialog } from '../../../utils/notices'
import { useSending } from '../../../utils/useSending'
import { type FormKind, type PageValues, savePage } from './formKind'
import { type GiftValues, needsWePay } from './gifts'
import { openSaved } from './openSaved'
import { askWithoutTerms } from './WePayTerms'

interface Props<Values extends PageValues> extends ScreenProps {
  form: FormKind<Values>
  /** Stands in a tab, under the header of another screen. */
  isTab?: boolean
}

const Loaded = <Values extends PageValues & Partial<GiftValues>>({
  form,
  record,
  route: { params },
  navigation,
  isTab,
}: Props<Values> & { record?: AnyPage }) => {
  const dispatch = useAppDispatch()
  const { isSending, send } = useSending()
  const isEdit = !!record
  const { remove, notice } = form
  const lead = form.lead?.(params)
  const menu = (letGo: (isFree: boolean) => void) =>
    remove && (
      <MoreActions
        actions={[
          {
            key: 'delete',
            label: Strings.delete,
            icon: { name: 'trash-outline', color: AppColors.appRed },
            onPress: () =>
              ask(remove.question(), () =>
                send(async () => {
                  letGo(true)
                  const { outcome } = await dispatch(
                    remove.send({ record, params, close: navigation.goBack }),
                  )
                  if (outcome !== 'ok') letGo(false)
                }),
              ),
          },
        ]}
      />
    )
  return (
    <Form
      title={form.title(isEdit)}
      above={lead && <Text style={styles.lead}>{lead}</Text>}
      start={form.start(record, params)}
      fields={values => form.fields(values, isEdit, params)}
      rules={form.rules}
      settle={form.settle}
      submit={form.submit(isEdit)}
      confirm={({ takesGifts = false, country = '', acceptWepay }, go) => {
        if (needsWePay({ takesGifts, country }) && !acceptWepay) askWithoutTerms(go)
        else if (notice)
          showDialog({ text: String(Strings[notice]), buttons: [{ text: Strings.ok, onPress: go }] })
        else go()
      }}
      save={values => savePage(form, { values, record, params })}
      onSaved={(answer, close) => {
        if (form.onSaved) form.onSaved(answer, { record, params }, close)
        else if (isEdit) close()
        else openSaved(form.kind, answer, close)
      }}
      controls={isEdit && remove ? menu : undefined}
      loading={isSending}
      isTab={isTab}
    />
  )
}

/**
 * The form of a page, new or to be changed. A page comes whole from the server first: a row of a list does not hold
 * all that the form would send back.
 */
export const PageForm = <Values extends PageValues>(props: Props<Values>) => {
  const { form, route } = props
  const dispatch = useAppDispatch()
  const [id] = useState(() => form.subject(route.params ?? {}))
  const [record, setRecord] = useState<AnyPage>()
  const [isLost, setIsLost] = useState(false)
  const load = () => {
    if (!id) return
    setIsLost(false)
    dispatch(fetchPage(form.kind, id)).then(page => (page ? setRecord(page) : setIsLost(true)))
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(load, [])
  if (id && !record)
    return <Screen title={form.title(true)}>{isLost ? <Lost retry={load} alone /> : <Loader />}</Screen>
  return <Loaded {...props} record={record} />
}

const styles = StyleSheet.create({
  lead: { ...text.small, marginBottom: 24, textAlign: 'center' },
})
