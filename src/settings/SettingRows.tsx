import { useState } from 'react'
import { AppColors } from '../components/AppColors'
import { Icon, type IconName } from '../components/Icon'
import { OnOff } from '../forms/inputs/OnOff'
import { Strings } from '../localization/Strings'
import type { Answer } from '../network/request'
import type { AppThunk } from '../store/actions'
import { askFirst } from '../utils/ask'
import { toastError } from '../utils/notices'
import type { Option } from './options'
import { SettingLine } from './SettingLine'
import { SingleChoiceModal } from './SingleChoiceModal'
import { useSaved } from './useSaved'

/** Methods, so that choices of numbers and of words fit into one table. */
interface Saved<Value> {
  save(value: Value): AppThunk<Promise<Answer>>
  /** Asked before a value is saved; without a text, it is saved right away. */
  question?(value: Value): string | undefined
}
export interface Choice<Value extends string | number = string | number> extends Saved<Value> {
  options: readonly Option<Value>[]
  /** What the server holds. */
  value?: Value
}
export interface Switch extends Saved<boolean> {
  value: boolean
}

interface Line {
  title: string
  icon?: IconName
  hint?: string
  /** Why the row does nothing for this member, said when it is tapped. */
  refusal?: string
}
/** A line of a menu: it opens something, offers a choice, or turns something on. */
export type Setting = Line & ({ opens: () => void } | { choice: Choice } | { switch: Switch })

const asked = (question: string | undefined, go: () => void) => {
  askFirst(question, go, [Strings.cancel, Strings.ok])
}

const ChoiceLine = ({ choice, ...line }: Line & { choice: Choice }) => {
  const { options, question, save } = choice
  const { value, change } = useSaved(choice.value, next => save(next!))
  const [isOpen, setIsOpen] = useState(false)
  const [marked, setMarked] = useState(value)
  const open = () => {
    setMarked(value)
    setIsOpen(true)
  }
  const take = () => {
    if (marked === undefined || marked === value) return setIsOpen(false)
    asked(question?.(marked), () => {
      setIsOpen(false)
      change(marked)
    })
  }
  return (
    <>
      <SettingLine
        {...line}
        hint={options.find(option => option.value === value)?.label() ?? line.hint}
        onPress={open}
      />
      <SingleChoiceModal
        visible={isOpen}
        title={line.title}
        options={options}
        value={marked}
        onChange={setMarked}
        onCancel={() => setIsOpen(false)}
        onSave={take}
      />
    </>
  )
}

const SwitchLine = ({ switch: own, ...line }: Line & { switch: Switch }) => {
  const { value, change, isSending } = useSaved(own.value, own.save)
  return (
    <SettingLine {...line}>
      <OnOff
        label={line.title}
        value={value}
        disabled={isSending}
        onValueChange={isOn => asked(own.question?.(isOn), () => change(isOn))}
      />
    </SettingLine>
  )
}

/** The lines of a settings menu, as a table. Each is saved by itself, as soon as it changes. */
export const SettingRows = ({ rows }: { rows: readonly Setting[] }) =>
  rows.map(({ refusal, ...row }) => {
    if (refusal) return <SettingLine key={row.title} {...row} onPress={() => toastError(refusal)} />
    if ('choice' in row) return <ChoiceLine key={row.title} {...row} />
    if ('switch' in row) return <SwitchLine key={row.title} {...row} />
    return (
      <SettingLine key={row.title} {...row} onPress={row.opens}>
        <Icon name="chevron-forward" size={20} color={AppColors.appText} />
      </SettingLine>
    )
  })
