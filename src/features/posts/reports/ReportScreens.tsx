import { useState } from 'react'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { MainButton } from '../../../components/MainButton'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { type StringKey, Strings } from '../../../localization/Strings'
import type { Params } from '../../../navigation/resolve'
import type { AppNavigation, ScreenProps } from '../../../navigation/ScreenProps'
import { pageName } from '../../../records/pageKinds'
import { useAppDispatch } from '../../../store/AppStore'
import { fullName } from '../../../utils/people'
import { useSending } from '../../../utils/useSending'
import { mostLetters, ReasonInput } from './ReasonInput'
import {
  type ReportedRecord,
  type ReportOptions,
  type ReportReason,
  ReportReasonCodes,
  sendReport,
} from './reports'

type Code = ReportReason['type']

/** What two screens report: the first asks for the reason, the second takes the user's own words for it. */
interface Kind {
  title: (params: Params) => string
  /** The question stands around the name of what is reported. */
  question: (params: Params) => [before: string, name: string, problem: string]
  reasons: readonly (readonly [Code, StringKey])[]
  /** Opens the second screen. */
  next: (navigate: AppNavigation['navigate'], params: any, type: Code) => void
  report: (params: Params) => [ReportOptions, item: ReportedRecord]
}

const { inappropriate, spam, other } = ReportReasonCodes

const pageOf = ({ reportTitle }: Params) =>
  ({ Business: 'business', Group: 'group', Event: 'event' })[String(reportTitle)] as
    | 'business'
    | 'group'
    | 'event'

const problemWith = {
  business: 'problemWithBusiness',
  group: 'problemWithGroup',
  event: 'problemWithEvent',
} as const

const kinds = {
  comment: {
    title: () => Strings.reportComment,
    question: ({ userDetail }) => [Strings.helpComment, userDetail.name, Strings.commentProblem],
    reasons: [
      [inappropriate, 'inappropriateorAbbusive'],
      [spam, 'spam'],
      [other, 'other'],
    ],
    next: (navigate, params, type) => navigate('ReportCommentDetail', { ...params, type }),
    report: ({ userDetail, type, ...options }) => [options as ReportOptions, userDetail],
  },
  user: {
    title: () => Strings.reportUser,
    question: ({ userDetail, userData = userDetail }) => [
      Strings.reportMsg,
      fullName(userData, 'row'),
      Strings.whatsProblem,
    ],
    reasons: [
      [inappropriate, 'postInappropritae'],
      [spam, 'fakeAccount'],
      [other, 'fakeName'],
    ],
    next: (navigate, { userData, redirectKey }, type) =>
      navigate('ReportUserDetail', { userDetail: userData, redirectKey, type }),
    report: ({ userDetail }) => [{ reportType: 'User' }, userDetail],
  },
  page: {
    title: params => Strings[pageOf(params)],
    question: params => [
      Strings[problemWith[pageOf(params)]],
      pageName(pageOf(params), params.reportData),
      Strings.whatsProblem,
    ],
    reasons: [
      [inappropriate, 'inappropriate'],
      [spam, 'spam'],
      [other, 'other'],
    ],
    next: (navigate, params, type) => navigate('ReportDetail', { ...params, type }),
    report: ({ reportData, reportTitle, prevPageName }) => [
      { reportType: reportTitle, prevPageName },
      reportData,
    ],
  },
} satisfies Record<string, Kind>

const Question = ({ kind, params }: { kind: Kind; params: Params }) => {
  const [before, name, problem] = kind.question(params)
  return (
    <Text style={styles.question}>
      {before} <Text style={text.strong}>{name}</Text>. {problem}
    </Text>
  )
}

/** Asks what is wrong. */
const reasonsFor =
  (kind: Kind) =>
  ({ navigation, route: { params } }: ScreenProps) => (
    <Screen header="gradient" title={kind.title(params)}>
      <ScrollView contentContainerStyle={styles.page}>
        <Question kind={kind} params={params} />
        {kind.reasons.map(([type, label]) => (
          <PlatformTouchable
            key={type}
            onPress={() => kind.next(navigation.navigate, params, type)}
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
const wordsFor =
  (kind: Kind) =>
  ({ navigation, route: { params } }: ScreenProps) => {
    const dispatch = useAppDispatch()
    const [reason, setReason] = useState('')
    const [isMissing, setIsMissing] = useState(false)
    const { isSending, send } = useSending()

    const submit = () => {
      if (!reason.trim()) return setIsMissing(true)
      send(async () => {
        const words = { type: params.type, reason: reason.trim() }
        const { outcome } = await dispatch(sendReport(...kind.report(params), words))
        // With the question before this one, and the screen of what was reported where it is below them.
        if (outcome === 'ok') navigation.goBack(params.redirectKey ? 3 : 2)
      })
    }
    return (
      <Screen header="gradient" title={kind.title(params)} loading={isSending} aboveKeyboard>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
          <Question kind={kind} params={params} />
          <ReasonInput
            isMissing={isMissing}
            value={reason}
            onChangeText={setReason}
            placeholder={`${Strings.addDetailReport}...`}
          />
          <Text style={styles.count}>{`${reason.length}/${mostLetters}`}</Text>
          <MainButton text={Strings.report.toUpperCase()} onPress={submit} />
        </ScrollView>
      </Screen>
    )
  }

export const ReportComment = reasonsFor(kinds.comment)
export const ReportCommentDetail = wordsFor(kinds.comment)
export const ReportUser = reasonsFor(kinds.user)
export const ReportUserDetail = wordsFor(kinds.user)
export const Report = reasonsFor(kinds.page)
export const ReportDetail = wordsFor(kinds.page)

const styles = StyleSheet.create({
  page: { padding: 20 },
  question: { ...text.body, marginBottom: 20 },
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
