import type { ActionType } from './ActionTypes'

/**
 * What the actions of the store carry, by type. Each feature adds its own beside its actions:
 *
 *     declare module '../../store/Payloads' {
 *       interface Payloads {
 *         SEARCH_TOKEN_SET: { cancel: () => void }
 *       }
 *     }
 *
 * A type that nobody has described cannot be sent. One that carries nothing is `undefined`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface Payloads {}

export type PayloadOf<Type extends ActionType> = Type extends keyof Payloads ? Payloads[Type] : never

export interface AppAction {
  type: string
  payload?: any
  [field: string]: any
}

/** A page of rows, with the `skip` and `limit` that it was asked with. */
export interface RowPage<Row> {
  data: Row[]
  skip: number
  limit?: number
}
/** The same with the rows inside the server's reply. */
export interface ReplyPage<Row> {
  response: { data: Row[]; totalRecord?: number }
  skip: number
  limit?: number
}

type IsAny<Value> = 0 extends 1 & Value ? true : false
type Deeper = [never, 0, 1, 2, 3]

/** The ways to a value inside a payload, such as "response.data"; "" is the payload itself. */
export type PathIn<Payload, Depth extends number = 4> =
  IsAny<Payload> extends true ? string : Depth extends 0 ? never : '' | FieldPath<NonNullable<Payload>, Depth>

/** What stands at the end of such a way. */
type ValueAt<Payload, Path> =
  IsAny<Payload> extends true
    ? any
    : Path extends ''
      ? Payload
      : Path extends `${infer Field}.${infer Rest}`
        ? ValueAt<ValueAt<Payload, Field>, Rest>
        : NonNullable<Payload>[Path & keyof NonNullable<Payload>]

/** The ways to a value of a certain type. */
export type PathTo<Value, Payload, Path = PathIn<Payload>> = Path extends string
  ? ValueAt<Payload, Path> extends Value | null | undefined
    ? Path
    : never
  : never

type FieldPath<Value, Depth extends number> = Value extends readonly unknown[] | ((...args: any[]) => any)
  ? never
  : Value extends object
    ? {
        [Field in keyof Value & string]-?:
          | Field
          | (PathIn<Value[Field], Deeper[Depth]> extends infer Rest extends string
              ? Rest extends ''
                ? never
                : `${Field}.${Rest}`
              : never)
      }[keyof Value & string]
    : never
