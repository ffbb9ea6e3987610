import { type ReactNode, useState } from 'react'
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { text } from '../../../components/textStyles'
import { CountryPicker, countryName } from '../../../forms/CountryPicker'
import { DateInput } from '../../../forms/DateInput'
import { FormRows } from '../../../forms/FormRows'
import { OnOff } from '../../../forms/OnOff'
import { RadioRows } from '../../../forms/RadioRows'
import { RequiredMark } from '../../../forms/RequiredMark'
import { ValueButton } from '../../../forms/ValueButton'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { Field, Values } from './formKind'
import type { NameState } from './usePageUserName'

interface Props {
  field: Field
  values: Values
  change: (changes: Partial<Values>) => void
  userName: { state: NameState; change: (typed: string) => void }
}

const UserNameMark = ({ state }: { state: NameState }) =>
  state === 'checking' ? (
    <ActivityIndicator size="small" color={AppColors.appText} />
  ) : (
    <Icon
      name={state === 'free' ? 'checkmark-circle' : 'close-circle'}
      size={20}
      color={state === 'free' ? AppColors.appMintGreen : AppColors.appRed}
      accessibilityLabel={state === 'free' ? Strings.usernameAvailable : Strings.validUsername}
    />
  )

const Country = ({ values, change }: Pick<Props, 'values' | 'change'>) => {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <ValueButton
        label={Strings.country}
        value={countryName(values.country)}
        onPress={() => setIsOpen(true)}
      />
      <CountryPicker
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        onPick={({ code }) => {
          setIsOpen(false)
          change({ country: code })
        }}
      />
    </>
  )
}

const draw = ({ field, values, change, userName }: Props): ReactNode => {
  const only = (name: string, hint: string, input: object = {}) => (
    <FormRows
      rows={[{ name, placeholder: hint, ...input }]}
      values={{ [name]: String(values[name] ?? '') }}
      onChange={(_, typed) => change({ [name]: typed })}
    />
  )
  switch (field.type) {
    case 'text': {
      const { type, name, hint, label, isRequired, ...input } = field
      return only(name, hint ?? label, { accessibilityLabel: label, ...input })
    }
    case 'userName':
      return (
        <FormRows
          rows={[
            {
              name: 'userName',
              placeholder: field.label,
              maxLength: 60,
              autoCapitalize: 'none',
              spellCheck: false,
              mark: values.userName ? <UserNameMark state={userName.state} /> : undefined,
            },
          ]}
          values={{ userName: values.userName }}
          onChange={(_, typed) => userName.change(typed)}
        />
      )
    case 'choice':
      return (
        <RadioRows
          inLine={field.options.length < 3}
          options={field.options}
          value={values[field.name]}
          onChange={value => change({ [field.name]: value })}
        />
      )
    case 'category':
      return (
        <ValueButton
          label={Strings.selectCategory}
          value={values.category?.category_name}
          onPress={() =>
            NavigationService.navigate(field.route, {
              openFor: 'selection',
              categorySelected: ({ item }: { item: Values['category'] }) => change({ category: item }),
            })
          }
        />
      )
    case 'place':
      return (
        <ValueButton
          label={Strings.location}
          icon="location-outline"
          value={values.place.address}
          onPress={() =>
            NavigationService.navigate('AddAddress', {
              address: values.place.address,
              latitude: values.place.at[1] ?? '',
              longitude: values.place.at[0] ?? '',
              locationFun: (address: string, latitude: number, longitude: number) =>
                change({ place: { address, at: [longitude, latitude] } }),
            })
          }
        />
      )
    case 'country':
      return <Country values={values} change={change} />
    case 'date':
    case 'time':
      return only(field.name, field.hint, {
        Input: DateInput,
        mode: field.type,
        icon: field.type === 'date' ? 'calendar-outline' : 'time-outline',
        earliest: field.type === 'date' ? new Date() : undefined,
      })
    case 'switch':
      return (
        <OnOff
          label={field.label}
          value={!!values[field.name]}
          onValueChange={isOn => change({ [field.name]: isOn })}
        />
      )
    case 'people': {
      const chosen: string[] = values[field.name] ?? []
      return (
        <ValueButton
          label={Strings.selectFriend}
          icon="people-outline"
          value={chosen.length ? `${chosen.length} ${Strings.friendSelected}` : ''}
          onPress={() =>
            NavigationService.navigate('CohostSelection', {
              selectedEventCohost: chosen,
              coshostSelected: (ids: string[]) => change({ [field.name]: ids }),
            })
          }
        />
      )
    }
    case 'own':
      return field.draw(values, change)
  }
}

/** These bring their own space below. */
const inputs: Field['type'][] = ['text', 'userName', 'date', 'time']

/** A field under its label; a switch stands beside it. */
export const FieldRow = (props: Props) => {
  const { label, isRequired, type } = props.field
  return (
    <View style={type === 'switch' ? styles.line : !inputs.includes(type) && styles.field}>
      {!!label && (
        <Text style={styles.label}>
          {label}
          {isRequired && <RequiredMark />}
        </Text>
      )}
      {draw(props)}
    </View>
  )
}

const styles = StyleSheet.create({
  field: { marginBottom: 12 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 48 },
  label: { ...text.smallBold, marginBottom: 6, marginTop: 6 },
})
