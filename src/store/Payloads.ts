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
 * A type that nobody has described yet carries anything.
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface Payloads {}

export type PayloadOf<Type extends ActionType> = Type extends keyof Payloads ? Payloads[Type] : any

type IsAny<Value> = 0 extends 1 & Value ? true : false
type Deeper = [never, 0, 1, 2, 3]

/** The ways to a value inside a payload, such as "response.data"; "" is the payload itself. */
export type PathIn<Payload, Depth extends number = 4> =
  IsAny<Payload> extends true ? string : Depth extends 0 ? never : '' | FieldPath<NonNullable<Payload>, Depth>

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
