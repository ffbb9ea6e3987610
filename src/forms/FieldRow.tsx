import { type ReactNode, type Ref, useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../components/AppColors'
import { Icon } from '../components/Icon'
import { text } from '../components/textStyles'
import { type StringKey, Strings } from '../localization/Strings'
import { NavigationService } from '../navigation/NavigationService'
import { makeValidUsername } from '../utils/texts'
import { Faulty } from './Fault'
import { type Focusable, InputRow } from './FormRows'
import { type AnyValues, type Change, type Field, type Report, textKind } from './fields'
import { CountryPicker, countryName } from './inputs/CountryPicker'
import { DateInput } from './inputs/DateInput'
import { OnOff } from './inputs/OnOff'
import { RadioRows } from './inputs/RadioRows'
import { Select } from './inputs/Select'
import { ValueButton } from './inputs/ValueButton'
import { LinkButtonsEditor } from './LinkButtonsEditor'
import { PictureField } from './PictureField'
import { RequiredMark } from './RequiredMark'
import { useUserName } from './useUserName'
import { VideoField } from './VideoField'

interface Props {
  field: Field<AnyValues>
  values: AnyValues
  /** The value that the form began with. */
  before: any
  change: Change<AnyValues>
  report: Report
  fault?: string
  input: Ref<Focusable>
  onNext?: () => void
}

const UserName = ({
  label,
  warning,
  value,
  before,
  onChange,
  report,
  ...row
}: {
  label: string
  warning: StringKey
  value: string
  before: string
  onChange: (name: string) => void
  report: Report
  ref: Ref<Focusable>
  onNext?: () => void
}) => {
  const { state, fault, change } = useUserName(before, warning, onChange)
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is told when the look-up changes
  useEffect(() => report({ isWaiting: state === 'checking', fault }), [state, fault])
  const mark =
    state === 'checking' ? (
      <ActivityIndicator size="small" color={AppColors.appText} />
    ) : (
      <Icon
        name={state === 'free' ? 'checkmark-circle' : 'close-circle'}
        size={20}
        color={state === 'free' ? AppColors.appMintGreen : AppColors.appRed}
        accessibilityLabel={state === 'free' ? Strings.usernameAvailable : fault}
      />
    )
  return (
    <InputRow
      placeholder={label}
      maxLength={60}
      autoCapitalize="none"
      spellCheck={false}
      keep={makeValidUsername}
      mark={value && state ? mark : undefined}
      value={value}
      onChangeText={change}
      {...row}
    />
  )
}

const Country = ({
  label,
  value,
  onChange,
}: {
  label: string
  value: string
  onChange: (code: string) => void
}) => {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <ValueButton label={label} value={countryName(value)} onPress={() => setIsOpen(true)} />
      <CountryPicker
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        onPick={({ code }) => {
          setIsOpen(false)
          onChange(code)
        }}
      />
    </>
  )
}

const draw = ({ field, values, before, change, report, fault, input, onNext }: Props): ReactNode => {
  const { name, label } = field
  const value = values[name]
  const set = (next: unknown) => change({ [name]: next })
  switch (field.type) {
    case 'userName':
      return (
        <UserName
          warning={field.warning}
          ref={input}
          onChange={set}
          {...{ label, value, before, report, onNext }}
        />
      )
    case 'choice':
      return field.options.length > 8 ? (
        <Select onChange={set} {...{ label, value }} options={field.options} />
      ) : (
        <RadioRows
          label={label}
          inLine={field.options.length < 3}
          options={field.options}
          value={value}
          onChange={set}
        />
      )
    case 'category':
      return (
        <ValueButton
          label={Strings.selectCategory}
          value={value?.category_name}
          onPress={() => field.choose(set)}
        />
      )
    case 'place':
      return (
        <ValueButton
          label={Strings.location}
          icon="location-outline"
          value={value.address}
          onPress={() =>
            NavigationService.navigate('AddAddress', {
              address: value.address,
              latitude: value.at[1],
              longitude: value.at[0],
              locationFun: (address: string, latitude: number, longitude: number) =>
                set({ address, at: [longitude, latitude] }),
            })
          }
        />
      )
    case 'country':
      return <Country onChange={set} {...{ label, value }} />
    case 'date':
    case 'time':
      return (
        <InputRow
          Input={DateInput}
          {...{ mode: field.type, earliest: field.earliest, latest: field.latest }}
          icon={field.type === 'date' ? 'calendar-outline' : 'time-outline'}
          placeholder={field.hint ?? label}
          value={value}
          onChangeText={set}
        />
      )
    case 'switch':
      return <OnOff label={label} value={value} onValueChange={set} />
    case 'people':
      return (
        <ValueButton
          label={Strings.selectFriend}
          icon="people-outline"
          value={value.length ? `${value.length} ${Strings.friendSelected}` : ''}
          onPress={() =>
            NavigationService.navigate('CohostSelection', {
              selectedEventCohost: value,
              coshostSelected: set,
            })
          }
        />
      )
    case 'picture':
      return (
        <PictureField
          standIn={field.standIn}
          size={field.size}
          look={field.look}
          smallSize={field.small ? 50 : undefined}
          onChange={(address, small) =>
            change({ [name]: address, ...(field.small && { [field.small]: small }) })
          }
          isRequired={field.isRequired}
          {...{ label, value, report }}
        />
      )
    case 'video':
      return <VideoField onChange={change} take={field.take} {...{ name, value, report }} />
    case 'links':
      return (
        <LinkButtonsEditor
          ref={input}
          buttonList={value}
          callBack={set}
          onDraft={draft => report(draft ?? {})}
          fault={fault}
        />
      )
    case 'own':
      return field.draw(values, change)
    default: {
      const { type, name, hint, label, isRequired, missing, mark, ...own } = field
      const { isRight, fault, ...usual } = textKind(type) ?? {}
      return (
        <InputRow
          ref={input}
          placeholder={hint ?? label}
          accessibilityLabel={label}
          {...usual}
          {...own}
          mark={mark?.(change)}
          value={value}
          onChangeText={set}
          onNext={onNext}
        />
      )
    }
  }
}

/** Whether a field is an input, which the keyboard can lead to. */
export const isTyped = ({ type }: Field<AnyValues>) => type === 'userName' || !!textKind(type)
/** These say themselves what they are. */
const unlabelled: Field<AnyValues>['type'][] = ['picture', 'links']

/** A field under its label, and what is wrong with it; a switch stands beside its label. */
export const FieldRow = (props: Props) => {
  const { field, values, fault } = props
  const { label, isRequired, type } = field
  const hasSpace = isTyped(field) || type === 'date' || type === 'time' || type === 'picture'
  const limit = 'multiline' in field && field.multiline && field.maxLength
  return (
    <Faulty text={type === 'links' ? undefined : fault} style={type === 'picture' && styles.centred}>
      <View
        style={type === 'switch' ? [styles.line, field.isPart && styles.part] : !hasSpace && styles.field}
      >
        {!!label && !unlabelled.includes(type) && (
          <Text style={styles.label}>
            {label}
            {isRequired && <RequiredMark />}
          </Text>
        )}
        {draw(props)}
      </View>
      {!!limit && (
        <Text style={styles.count}>
          {values[field.name].length} / {limit}
        </Text>
      )}
    </Faulty>
  )
}

const styles = StyleSheet.create({
  field: { marginBottom: 12 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 48 },
  /** Closer to the field above than to the next. */
  part: { marginTop: -12, marginBottom: 16 },
  centred: { textAlign: 'center' },
  label: { ...text.smallBold, marginBottom: 6, marginTop: 6 },
  count: { ...text.small, marginTop: -8, marginBottom: 8, paddingHorizontal: 4, textAlign: 'right' },
})
