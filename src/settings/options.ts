import type { IconName } from '../components/Icon'
import { type StringKey, Strings } from '../localization/Strings'

/** One of the values that a setting can have. */
export interface Option<Value extends string | number = string | number> {
  /** The server's word or number for it. */
  value: Value
  /** In the language of the moment. */
  label: () => string
  icon?: IconName
}

export const option = <const Value extends string | number>(
  value: Value,
  text: StringKey,
  icon?: IconName,
): Option<Value> => ({ value, label: () => String(Strings[text]), icon })
