import { useState } from 'react'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { MainButton } from '../../../components/MainButton'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { useAppDispatch } from '../../../store/AppStore'
import type { ServerRecord } from '../../../types'
import { toast } from '../../../utils/notices'
import { useSending } from '../../../utils/useSending'
import { mostLetters, ReasonInput } from './ReasonInput'
import { ReportReasonCodes, sendReport } from './reports'

const Question = ({ name }: ServerRecord) => (
  <Text style={styles.question}>
    {`${Strings.helpComment} `}
    <Text style={styles.name}>{name}</Text>
    {`. ${Strings.commentProblem}`}
  </Text>
)

const { inappropriate, spam, other } = ReportReasonCodes
const reasons = [
  [inappropriate, 'inappropriateorAbbusive'],
  [spam, 'spam'],
  [other, 'other'],
] as const

/** Asks what is wrong with something that a member wrote. */
export const ReportComment = ({ navigation, route: { params } }: ScreenProps<'ReportComment'>) => (
  <Screen header="gradient" title={Strings.reportComment}>
    <ScrollView contentContainerStyle={styles.page}>
      <Question {...params.userDetail} />
      {reasons.map(([type, label]) => (
        <PlatformTouchable
          key={type}
          onPress={() => navigation.navigate('ReportCommentDetail', { ...params, type })}
          style={styles.reason}
        >
          <Text style={styles.reasonText}>{Strings[label]}</Text>
          <Icon name="chevron-forward" size={18} color={AppColors.appText} />
        </PlatformTouchable>
      ))}
    </ScrollView>
  </Screen>
)

/** Takes the user's own words for it and sends them. */
export const ReportCommentDetail = ({
  navigation,
  route: { params },
}: ScreenProps<'ReportCommentDetail'>) => {
  const dispatch = useAppDispatch()
  const [reason, setReason] = useState('')
  const { isSending, send } = useSending()
  const { userDetail, type, ...options } = params

  const submit = () => {
    if (!reason) return toast(Strings.PleaseEnterDetails)
    send(async () => {
      const { outcome } = await dispatch(sendReport(options, userDetail, { type, reason: reason.trim() }))
      // With the question before this one.
      if (outcome === 'ok') navigation.goBack(2)
    })
  }
  return (
    <Screen header="gradient" title={Strings.reportComment} loading={isSending} aboveKeyboard>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <Question {...userDetail} />
        <ReasonInput value={reason} onChangeText={setReason} placeholder={`${Strings.addDetailReport}...`} />
        <Text style={styles.count}>{`${reason.length}/${mostLetters}`}</Text>
        <MainButton text={Strings.report.toUpperCase()} onPress={submit} />
      </ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  page: { padding: 20 },
  question: { ...text.body, marginBottom: 20 },
  name: text.strong,
  reason: {
    minHeight: 54,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
  },
  reasonText: { ...text.bold, flexShrink: 1, color: AppColors.appTheme },
  count: { ...text.small, marginTop: 6, marginBottom: 20, textAlign: 'right' },
})
