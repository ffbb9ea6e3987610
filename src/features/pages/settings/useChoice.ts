import { useState } from 'react'
import { Strings } from '../../../localization/Strings'
import { useAppDispatch } from '../../../store/AppStore'
import { showDialog } from '../../../utils/notices'
import type { Choice } from './menus'

/**
 * One setting at a time is open to be chosen. What the page holds changes only when the server has taken it, so a
 * refused value is never shown as the current one.
 */
export const useChoice = (id: string, held: (field: string) => number | undefined) => {
  const dispatch = useAppDispatch()
  const [saved, setSaved] = useState<Record<string, number>>({})
  const [choice, setChoice] = useState<Choice>()
  const [isOpen, setIsOpen] = useState(false)
  const [value, setValue] = useState<number>()

  const send = async () => {
    setIsOpen(false)
    if (!choice || value === undefined) return
    const { outcome } = await dispatch(choice.save(id, value))
    if (outcome !== 'ok') return
    setSaved(before => ({ ...before, [choice.field]: value }))
    if (choice.stored) dispatch(choice.stored(value))
  }
  return {
    /** The last one stays while its sheet slides away. */
    choice,
    isOpen,
    value,
    setValue,
    open: (next: Choice) => {
      setChoice(next)
      setValue(saved[next.field] ?? held(next.field))
      setIsOpen(true)
    },
    cancel: () => setIsOpen(false),
    save: () => {
      if (value === undefined || !choice?.options.some(({ type }) => type === Number(value))) return
      const question = choice.question?.(value)
      if (!question) return send()
      showDialog({
        text: question,
        buttons: [
          { text: Strings.cancel, isCancel: true },
          { text: Strings.ok, onPress: send },
        ],
      })
    },
  }
}
