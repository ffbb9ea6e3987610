import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { IconButton } from '../../../components/IconButton'
import { MainButton } from '../../../components/MainButton'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { RemovableChip } from '../../../components/RemovableChip'
import { BottomPanel } from '../../../components/sheets/BottomPanel'
import { text } from '../../../components/textStyles'
import { FormRows } from '../../../forms/FormRows'
import { DateInput } from '../../../forms/inputs/DateInput'
import { ValueButton } from '../../../forms/inputs/ValueButton'
import { Strings } from '../../../localization/Strings'
import type { WorshipTimesList } from '../../../records/ParishRecord'
import { toast } from '../../../utils/notices'
import { rising, timesBetween, weekdays, withHalf } from './timesBetween'

interface Props {
  title: string
  value: WorshipTimesList
  onChange: (list: WorshipTimesList) => void
}

const noHours = { start: '', end: '' }

/** On which days of the week, and at which times, a service takes place. */
export const WeeklyTimes = ({ title, value, onChange }: Props) => {
  const [isOpen, setIsOpen] = useState(false)
  const [days, setDays] = useState<string[]>([])
  const [hours, setHours] = useState(noHours)
  const [step, setStep] = useState(5)
  const times = timesBetween(hours.start, hours.end, step)
  const all = weekdays()
  const hasAll = days.length === all.length

  const toggle = (day: string) =>
    setDays(held => (held.includes(day) ? held.filter(other => other !== day) : [...held, day]))
  const open = () => {
    setDays([])
    setHours(noHours)
    setIsOpen(true)
  }
  const changeStep = (by: number) => (step + by < 5 ? toast(Strings.Step_5_minutes) : setStep(step + by))
  const submit = () => {
    if (!days.length) return toast(Strings.PleaseSelectWeekdays)
    if (!times.length) return toast(Strings.PleaseSelectStartEndTimes)
    // What was entered before stays: other days have other times, and so have evenings.
    const week = new Map(value.map(({ day, times }) => [day, times.split(', ')]))
    for (const day of days) week.set(day, rising([...(week.get(day) ?? []), ...times]))
    onChange([...week].map(([day, all]) => ({ day, times: all.join(', ') })))
    setIsOpen(false)
  }
  const chip = (label: string, spoken: string, isOn: boolean, press: () => void) => (
    <PlatformTouchable
      key={spoken}
      accessibilityRole="checkbox"
      accessibilityLabel={spoken}
      aria-checked={isOn}
      onPress={press}
      style={[styles.chip, isOn && styles.on]}
    >
      <Text numberOfLines={1} style={[text.smallBold, isOn && styles.onText]}>
        {label}
      </Text>
    </PlatformTouchable>
  )
  return (
    <>
      <ValueButton
        label={title}
        icon="time-outline"
        value={value.length ? `${value.map(({ day, times }) => `${day} - ${times}`).join('; ')}.` : ''}
        onPress={open}
      />
      <View style={styles.entered}>
        {value.map(one => (
          <RemovableChip
            key={one.day}
            buttonText={one.day}
            onCrossClicked={() => onChange(value.filter(other => other !== one))}
          />
        ))}
      </View>
      <BottomPanel isVisible={isOpen} onClose={() => setIsOpen(false)} style={styles.panel}>
        <View style={styles.sheet}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <Text style={text.small}>{Strings.SelectDaysOfWeek}</Text>
          <View style={styles.chips}>
            {chip(Strings.all, Strings.all, hasAll, () => setDays(hasAll ? [] : all))}
            {all.map(day => chip(day.slice(0, 1), day, days.includes(day), () => toggle(day)))}
          </View>
          <FormRows
            rows={[
              { name: 'start', placeholder: Strings.selectStartTime, icon: 'time-outline', ...timeInput },
              { name: 'end', placeholder: Strings.endTime, icon: 'time-outline', ...timeInput },
            ]}
            values={hours}
            onChange={(name, time) => setHours(held => ({ ...held, [name]: time }))}
          />
          <View style={styles.step}>
            <Text style={styles.stepText}>{Strings.SelectStepInterval}</Text>
            <IconButton icon="remove-circle-outline" label="-" onPress={() => changeStep(-5)} />
            <Text style={text.bold}>
              {step} {Strings.minutes}
            </Text>
            <IconButton icon="add-circle-outline" label="+" onPress={() => changeStep(5)} />
          </View>
          <Text numberOfLines={4} style={text.small}>
            {times.join(', ')}
          </Text>
          <MainButton text={Strings.SUBMIT} onPress={submit} />
        </View>
      </BottomPanel>
    </>
  )
}

const timeInput = { Input: DateInput, mode: 'time', write: withHalf }

const styles = StyleSheet.create({
  // The chips bring their own distances.
  entered: { flexDirection: 'row', flexWrap: 'wrap', marginLeft: -10 },
  panel: { backgroundColor: AppColors.white },
  sheet: { gap: 14, padding: 20 },
  title: { ...text.title, textAlign: 'center' },
  chips: { flexDirection: 'row', gap: 6 },
  chip: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    borderRadius: 22,
    overflow: 'hidden',
    backgroundColor: AppColors.line,
  },
  on: { backgroundColor: AppColors.appTheme },
  onText: { color: AppColors.white },
  step: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  stepText: { ...text.small, flex: 1 },
})
