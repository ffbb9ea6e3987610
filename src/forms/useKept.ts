import type { TextInputProps } from 'react-native'

export interface KeptProps extends Pick<TextInputProps, 'value' | 'onChangeText'> {
  /** What stays of a typed text. */
  keep?: (typed: string) => string
}

/** A field that changes what is typed. */
export const useKept = ({ keep, onChangeText }: KeptProps): Partial<TextInputProps> =>
  keep ? { onChangeText: typed => onChangeText?.(keep(typed)) } : {}
