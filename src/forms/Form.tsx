import { useNavigation, useRoute } from '@react-navigation/native'
import { type ReactNode, useRef, useState } from 'react'
import { AccessibilityInfo, Platform, ScrollView, StyleSheet, View } from 'react-native'
import { AppColors } from '../components/AppColors'
import { MainButton } from '../components/MainButton'
import { KeyboardSpace } from '../components/screen/KeyboardSpace'
import { Screen } from '../components/screen/Screen'
import { OutlineTextButton } from '../components/TextButton'
import { Strings } from '../localization/Strings'
import { useScreenProps } from '../navigation/ScreenProps'
import type { Answer } from '../network/request'
import { useAppDispatch } from '../store/AppStore'
import type { AppThunk } from '../store/actions'
import { toast } from '../utils/notices'
import { useSending } from '../utils/useSending'
import { FieldRow, isTyped } from './FieldRow'
import type { Focusable } from './FormRows'
import { type AnyValues, type Field, type FieldState, faultsOf, isBlank, type Rule } from './fields'
import { useLeaveQuestion } from './useLeaveQuestion'

interface FormProps<Values extends object> {
  title: string
  /** What the form begins with: all its values, empty ones too. Later changes are not taken over. */
  start: Values
  fields: (values: NoInfer<Values>) => Field<NoInfer<Values>>[]
  /** What must hold beside the fields' own rules. */
  rules?: (values: NoInfer<Values>, start: NoInfer<Values>) => Rule<NoInfer<Values>>[]
  /** Follows a change of a value on which others depend. */
  settle?: (held: NoInfer<Values>, changes: Partial<NoInfer<Values>>) => Partial<NoInfer<Values>>
  /** Stands over the fields. */
  above?: ReactNode
  /** What the button says. */
  submit?: string | ((values: NoInfer<Values>) => string)
  /** Stands between the button and the server, to ask something first: it calls `send`, or does not. */
  confirm?: (values: NoInfer<Values>, send: () => void) => void
  save: (values: NoInfer<Values>) => AppThunk<Promise<Answer>>
  /** Follows once the server has taken it; the form closes if nothing else is said. */
  onSaved?: (answer: Answer, close: (count?: number) => void) => void
  /** A second button: it sends the same, says `told`, and empties the form for the next one, but for what `keeps` names. */
  another?: { text: string; told: string; keeps?: readonly (keyof NoInfer<Values> & string)[] }
  /** Stand at the right of the header. They get what lets the form go without a question, or no longer. */
  controls?: (letGo: (isFree: boolean) => void) => ReactNode
  /** Who leaves with something changed is asked whether to save it. */
  asksToSave?: boolean
  /** Covers the form while something else of it is on its way. */
  loading?: boolean
  /** Stands in a tab, under the header of another screen: it is emptied in place of being closed. */
  isTab?: boolean
}

/** These are taken in one step, so what is wrong with them is told at once. */
const chosen: Field<AnyValues>['type'][] = ['date', 'time', 'userName']

/** Leads those who use a keyboard or a screen reader to a field that has no text input. */
const focusOn = (row?: View | null) => {
  if (!row) return
  if (Platform.OS !== 'web') return AccessibilityInfo.sendAccessibilityEvent(row, 'focus')
  const element = row as unknown as HTMLElement
  element
    .querySelector<HTMLElement>('input, textarea, button, [tabindex="0"]')
    ?.focus({ preventScroll: true })
}

const Body = ({ again, ...form }: FormProps<AnyValues> & { again: (kept?: AnyValues) => void }) => {
  const { title, settle, save, isTab, another } = form
  const dispatch = useAppDispatch()
  const { navigation } = useScreenProps(useNavigation(), useRoute())
  const [start] = useState(form.start)
  const [values, setValues] = useState(start)
  const [states, setStates] = useState<Record<string, FieldState>>({})
  const [isTold, setIsTold] = useState(false)
  const { isSending, send } = useSending()
  const scroll = useRef<ScrollView>(null)
  const rows = useRef<Record<string, { view?: View | null; input?: Focusable | null; top?: number }>>({})
  const rowOf = (name: string) => {
    rows.current[name] ??= {}
    return rows.current[name]
  }

  const change = (changes: Partial<AnyValues>) => {
    // A form may stay open after it was saved.
    letGo(false)
    setValues(held => ({ ...held, ...changes, ...settle?.(held, changes) }))
  }
  const told = Object.entries(states)
  const isWaiting = told.some(([, state]) => state.isWaiting)
  const whole = {
    ...values,
    ...Object.fromEntries(told.flatMap(([name, { value }]) => (value ? [[name, value]] : []))),
  }
  const isChanged = isWaiting || JSON.stringify(whole) !== JSON.stringify(start)
  const canSave = form.asksToSave && !isWaiting
  const letGo = useLeaveQuestion(isChanged, isSending, canSave ? () => submit() : undefined)

  const fields = form.fields(values)
  const faults = faultsOf(whole, fields, form.rules?.(whole, start) ?? [])
  for (const [name, { fault }] of told) if (fault) faults[name] = fault

  const sendAll = (next?: typeof another) =>
    send(async () => {
      const answer = await dispatch(save(whole))
      if (answer.outcome !== 'ok') return
      letGo(true)
      if (next) {
        toast(next.told)
        return again(Object.fromEntries((next.keeps ?? []).map(name => [name, whole[name]])))
      }
      if (form.onSaved) form.onSaved(answer, navigation.goBack)
      else navigation.goBack()
      if (isTab) again()
    })
  const submit = (next?: typeof another) => {
    const wrong = fields.find(({ name }) => faults[name])
    if (!wrong) return form.confirm ? form.confirm(whole, () => sendAll(next)) : sendAll(next)
    setIsTold(true)
    const { top = 0, input, view } = rowOf(wrong.name)
    // With something of what is above it.
    scroll.current?.scrollTo({ y: Math.max(0, top - 90) })
    if (input) input.focus()
    else focusOn(view)
  }

  const label = (typeof form.submit === 'function' ? form.submit(whole) : form.submit) ?? Strings.save
  const content = (
    <KeyboardSpace style={styles.white}>
      <ScrollView ref={scroll} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.fields}>
        {form.above}
        {fields.map((field, i) => {
          const { name, type } = field
          const row = rowOf(name)
          const next = fields[i + 1]
          const isShown = isTold || (chosen.includes(type) && !isBlank(values[name]))
          return (
            <View
              key={name}
              ref={view => {
                row.view = view
              }}
              onLayout={({ nativeEvent }) => {
                row.top = nativeEvent.layout.y
              }}
            >
              <FieldRow
                field={field}
                values={values}
                before={start[name]}
                change={change}
                report={state => setStates(held => ({ ...held, [name]: state }))}
                fault={isShown ? faults[name] : undefined}
                input={input => {
                  row.input = input
                }}
                onNext={next && isTyped(next) ? () => rowOf(next.name).input?.focus() : undefined}
              />
            </View>
          )
        })}
        <MainButton
          text={label.toUpperCase()}
          disabled={isWaiting || isSending}
          onPress={() => submit()}
          style={styles.submit}
        />
        {another && (
          <View style={styles.another}>
            <OutlineTextButton
              btnText={another.text.toUpperCase()}
              disabled={isWaiting || isSending}
              onPress={() => submit(another)}
            />
          </View>
        )}
      </ScrollView>
    </KeyboardSpace>
  )
  if (isTab) return content
  return (
    <Screen
      title={title}
      onBack={() => navigation.goBack()}
      controls={form.controls?.(letGo)}
      loading={isSending || form.loading}
      style={styles.white}
    >
      {content}
    </Screen>
  )
}

/**
 * A form as a table of fields. What is wrong stands at its field. It closes only once the server has taken it, and is
 * not left by mistake with something typed in it.
 */
export const Form = <Values extends object>(props: FormProps<Values>) => {
  const [{ round, kept }, setRound] = useState({ round: 0, kept: {} as AnyValues })
  const form = props as unknown as FormProps<AnyValues>
  return (
    <Body
      key={round}
      {...form}
      start={{ ...form.start, ...kept }}
      again={(kept = {}) => setRound({ round: round + 1, kept })}
    />
  )
}

const styles = StyleSheet.create({
  white: { backgroundColor: AppColors.white },
  fields: { paddingHorizontal: 20, paddingTop: 12, paddingBottom: 40 },
  submit: { marginTop: 24 },
  another: { marginTop: 12 },
})
