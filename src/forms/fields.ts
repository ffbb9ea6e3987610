import type { ComponentType, ReactNode } from 'react'
import type { TextInputProps } from 'react-native'
import type { IconName } from '../components/Icon'
import type { PickedVideo } from '../device/pickVideo'
import { type StringKey, Strings } from '../localization/Strings'
import type { Size } from '../platform/pictureSize/types'
import type { LinkButton } from '../records/PageRecord'
import type { AppThunk } from '../store/actions'
import { isEmailAddress } from '../utils/emailAddresses'
import { isUnseen } from '../utils/isUnseen'
import type { AppPicture } from '../utils/pictures/pictures'
import { checkValidUrlNew, withScheme } from '../utils/webAddresses'

export interface PlaceValue {
  address: string
  /** [longitude, latitude] */
  at: number[]
}
export interface Category {
  category_name: string
  category_slug: string
}

/** The values of a form that can hold this. */
type Names<Values, Held> = {
  [Name in keyof Values]-?: Values[Name] extends Held ? Name : never
}[keyof Values] &
  string
export type Change<Values> = (changes: Partial<Values>) => void
export type TakeVideo<Values> = (
  video: PickedVideo,
  onProgress: (percent: number) => void,
) => AppThunk<Promise<Partial<Values>>>

/** What a field knows beside its value. */
export interface FieldState {
  /** Something is on its way that belongs to the value. */
  isWaiting?: boolean
  fault?: string
  /** The value with what is half entered. */
  value?: unknown
}
export type Report = (state: FieldState) => void
/** The values of any form. */
export type AnyValues = Record<string, any>

type Input = Pick<
  TextInputProps,
  | 'maxLength'
  | 'autoCapitalize'
  | 'autoComplete'
  | 'multiline'
  | 'secureTextEntry'
  | 'keyboardType'
  | 'editable'
>

interface Labelled {
  /** Stands over the field, and is its name for those who do not see it. */
  label: string
  isRequired?: boolean
  /** Said when a required field is empty, in place of a plain "Please enter". */
  missing?: string
}

/** A row of a form. Its `name` is that of the value it changes. */
export type Field<Values> = Labelled &
  (
    | ({
        type: TextKind
        name: Names<Values, string>
        /** In the empty field, in place of the label. */
        hint?: string
        icon?: IconName
        /** Stands at its right end, and may fill in other fields. */
        mark?: (change: Change<Values>) => ReactNode
        /** Takes the place of the text input. */
        Input?: ComponentType<any>
      } & Input)
    | {
        type: 'choice'
        name: Names<Values, string | number | undefined>
        options: readonly (readonly [value: string | number, text: string])[]
      }
    /** `isPart` of the field above it. */
    | { type: 'switch'; name: Names<Values, boolean>; isPart?: boolean }
    /** MM-DD-YYYY, or HH:mm. */
    | {
        type: 'date' | 'time'
        name: Names<Values, string>
        hint?: string
        earliest?: Date
        latest?: Date
      }
    | { type: 'place'; name: Names<Values, PlaceValue> }
    /** By its code. */
    | { type: 'country'; name: Names<Values, string> }
    /** `choose` opens what it is chosen from. */
    | {
        type: 'category'
        name: Names<Values, Category | undefined>
        choose: (onChosen: (category: Category) => void) => void
      }
    /** Ids of friends. */
    | { type: 'people'; name: Names<Values, string[]> }
    /** Looked up while it is typed. `warning` is asked before one that is held already changes. */
    | { type: 'userName'; name: Names<Values, string>; warning: StringKey }
    /** The public address of a picture, cut to `size`. */
    | {
        type: 'picture'
        name: Names<Values, string>
        standIn: AppPicture
        size?: Size
        /** Takes the address of a copy for small places, fifty points wide. */
        small?: Names<Values, string>
        /** As wide as the form, or over the lower edge of such a one. */
        look?: 'banner' | 'over'
      }
    /** The public address of a video from the device. `take` keeps it elsewhere, and tells what changes by it. */
    | { type: 'video'; name: Names<Values, string>; take?: TakeVideo<Values> }
    | { type: 'links'; name: Names<Values, LinkButton[]> }
    | {
        type: 'own'
        name: keyof Values & string
        draw: (values: Values, change: Change<Values>) => ReactNode
      }
  )

/** What is wrong with a field, and what is said then. */
export type Rule<Values> = readonly [name: keyof Values & string, isBroken: boolean, message: string]

interface Kind extends Input {
  /** What stays of a typed text. */
  keep?: (typed: string) => string
  isRight?: (typed: string) => boolean
  fault?: StringKey
}
const digits = (typed: string) => typed.replace(/\D/g, '')
const unspaced = (typed: string) => typed.replace(/\s/g, '')

/** Texts by what is typed. */
const textKinds = {
  text: {},
  email: {
    keyboardType: 'email-address',
    autoCapitalize: 'none',
    autoComplete: 'email',
    isRight: typed => isEmailAddress(typed.trim()),
    fault: 'validEmail',
  },
  web: {
    keyboardType: 'url',
    autoCapitalize: 'none',
    keep: unspaced,
    isRight: typed => checkValidUrlNew(withScheme(typed)),
    fault: 'enterValidUrl',
  },
  /** A page on another site, by its address or its name there. */
  siteName: { autoCapitalize: 'none', keep: unspaced },
  phone: { keyboardType: 'phone-pad', autoComplete: 'tel' },
  number: { keyboardType: 'number-pad', keep: digits },
  /** With two decimals at most, behind a point or a comma. */
  money: {
    keyboardType: 'decimal-pad',
    keep: typed => {
      // Pasted sums may have their thousands apart: "1,250.00".
      const [whole, ...cents] = typed
        .replace(/,(?=\d{3}\b)/g, '')
        .split(/[.,]/)
        .map(digits)
      return cents.length ? `${whole || 0}.${cents.join('').slice(0, 2)}` : whole
    },
  },
  /** Of a payment card, in groups of four. */
  card: {
    keyboardType: 'number-pad',
    autoComplete: 'cc-number',
    maxLength: 19,
    keep: typed => {
      const number = digits(typed).slice(0, 16)
      return number.length < 4 ? typed : (number.match(/.{1,4}/g) ?? []).join('-')
    },
  },
  /** When a card expires: MM/YY. */
  expiry: {
    keyboardType: 'number-pad',
    autoComplete: 'cc-exp',
    keep: typed => {
      const all = digits(typed)
      // Some browsers fill in the whole year.
      const year = all.length === 6 ? all.slice(4) : all.slice(2, 4)
      return year ? `${all.slice(0, 2)}/${year}` : all
    },
  },
} satisfies Record<string, Kind>
type TextKind = keyof typeof textKinds
export const textKind = (type: string): Kind | undefined => (textKinds as Record<string, Kind>)[type]

export const isBlank = (value: unknown): boolean =>
  typeof value === 'string'
    ? isUnseen(value)
    : Array.isArray(value)
      ? !value.length
      : typeof value === 'object' && value && 'address' in value
        ? isBlank(value.address)
        : value === undefined || value === null

/** What is wrong, by field. The first rule that is broken tells. */
export const faultsOf = <Values>(values: Values, fields: Field<Values>[], rules: Rule<Values>[]) => {
  const faults: Record<string, string> = {}
  const tell = (name: string, isBroken: boolean, message: string) => {
    if (isBroken && !faults[name]) faults[name] = message
  }
  for (const { type, name, label, isRequired, missing } of fields) {
    const value = values[name]
    const { isRight, fault } = textKind(type) ?? {}
    const isEmpty = isBlank(value)
    tell(name, !!isRequired && isEmpty, missing ?? Strings.pleaseEnter + label)
    if (isRight && fault) tell(name, !isEmpty && !isRight(String(value)), String(Strings[fault]))
  }
  for (const rule of rules) tell(...rule)
  return faults
}
