import { useState } from 'react'
import type { TextInputProps } from 'react-native'
import type { KeptProps } from './useKept'

/**
 * A field that changes what is typed. By itself, a browser would put the cursor behind all of it, and an input method
 * write its word once more: that one stays as it is until it is done.
 */
export const useKept = ({ keep, value, onChangeText }: KeptProps): Partial<TextInputProps> => {
  const [composed, setComposed] = useState<string>()
  if (!keep) return {}
  const placeCursor = (field: HTMLInputElement) => {
    const place = keep(field.value.slice(0, field.selectionEnd ?? undefined)).length
    queueMicrotask(() => {
      // Safari would take the focus there.
      if (document.activeElement === field) field.setSelectionRange(place, place)
    })
  }
  return {
    value: composed ?? value,
    onChangeText: typed => onChangeText?.(keep(typed)),
    onChange: ({ nativeEvent, target }) => {
      const field = target as unknown as HTMLInputElement
      if (!(nativeEvent as unknown as InputEvent).isComposing) return placeCursor(field)
      const end = () => {
        setComposed(undefined)
        placeCursor(field)
      }
      if (composed === undefined) field.addEventListener('compositionend', end, { once: true })
      setComposed(field.value)
    },
  }
}
