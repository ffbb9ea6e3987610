import type { ReactNode } from 'react'
import type { TextInputProps } from 'react-native'
import type { StringKey } from '../../../localization/Strings'
import type { RouteKey } from '../../../navigation/navigators'
import type { Answer } from '../../../network/request'
import type { LinkButton } from '../../../records/PageRecord'
import type { PageKind } from '../../../records/pageKinds'
import type { AppThunk } from '../../../store/actions'
import type { ServerRecord } from '../../../types'

export interface Category {
  category_name: string
  category_slug: string
}

/** What the form of a page holds. Texts and switches of one kind alone stand under names of their own. */
export interface Values extends ServerRecord {
  name: string
  userName: string
  /** Public addresses: a picture on the device is none. */
  picture: string
  banner: string
  /** [longitude, latitude] */
  place: { address: string; at: number[] }
  category?: Category
  buttons: LinkButton[]
  /** The page takes gifts, and says more of itself for that. */
  takesGifts: boolean
  acceptWepay: boolean
}
export const noValues: Values = {
  name: '',
  userName: '',
  picture: '',
  banner: '',
  place: { address: '', at: [] },
  buttons: [],
  takesGifts: false,
  acceptWepay: false,
}

type Input = Pick<TextInputProps, 'maxLength' | 'keyboardType' | 'autoCapitalize' | 'multiline'>
type Change = (changes: Partial<Values>) => void

interface Labelled {
  label: string
  isRequired?: boolean
}
/** A row of the form. */
export type Field = Labelled &
  (
    | ({ type: 'text'; name: string; hint?: string } & Input)
    | { type: 'userName' }
    | { type: 'choice'; name: string; options: [value: string | number, text: string][] }
    | { type: 'category'; route: RouteKey }
    | { type: 'place' }
    | { type: 'country' }
    | { type: 'date' | 'time'; name: string; hint: string }
    | { type: 'switch'; name: string }
    /** Friends of the user. */
    | { type: 'people'; name: string }
    | { type: 'own'; key: string; draw: (values: Values, change: Change) => ReactNode }
  )

/** What is wrong, and what is said then. The first one that holds is told. */
export type Rule = readonly [isBroken: boolean, message: string]

export interface Saving {
  values: Values
  /** The page that is changed; none for a new one. */
  record?: ServerRecord
  params: ServerRecord
  close: (count?: number) => void
}

export interface FormKind {
  kind: PageKind
  title: (isEdit: boolean) => string
  submit: (isEdit: boolean) => string
  hasPictures: 'both' | 'picture' | 'none'
  /** The page can have buttons that lead to web addresses. */
  hasLinks?: true
  /** The page to change, by its id; nothing for a new one. */
  subject: (params: ServerRecord) => string | undefined
  /** What the form starts with. */
  start?: (record: ServerRecord | undefined, params: ServerRecord) => Partial<Values>
  fields: (values: Values, isEdit: boolean, params: ServerRecord) => Field[]
  /** Asked before the user name of a page changes. */
  userNameWarning: StringKey
  rules: (values: Values, isEdit: boolean) => Rule[]
  /** Follows a change of a value on which others depend. */
  settle?: (values: Values, changes: Partial<Values>) => Partial<Values>
  /** Said before a new page is sent. */
  notice?: StringKey
  save: (saving: Saving) => AppThunk<Promise<Answer>>
  remove?: { question: () => string; send: (saving: Saving) => AppThunk<Promise<Answer>> }
}
