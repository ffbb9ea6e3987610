import { isEmailAddress } from './emailAddresses'

type Value = string | number | null | undefined

const isAbsent = (value: Value): value is null | undefined => value === undefined || value === null
const isEmpty = (value: Value) => isAbsent(value) || value === ''
const wholeNumber = (value: Value) => Number.parseInt(String(value), 10)

const matchRegexp = (value: Value, pattern: RegExp | string) =>
  isEmpty(value) || String(value).search(pattern) >= 0
const isNumber = (value: Value) => matchRegexp(value, /^-?\d+$/)
const isFloat = (value: Value) => matchRegexp(value, /^(?:0|[1-9]\d*)?(?:\.\d+)?$/)

/** Rules for a form's values: true when the value passes. An empty value passes all but `required` and `trim`. */
export const FormValidators = {
  matchRegexp,
  isEmail: (value: Value) => isEmpty(value) || isEmailAddress(String(value)),
  isEmpty,
  required: (value: Value) => !isEmpty(value),
  /** Holds more than white space. */
  trim: (value: Value) => typeof value === 'string' && !!value.trim(),
  isNumber,
  isFloat,
  isPositive: (value: Value) =>
    isAbsent(value) || ((isNumber(value) || isFloat(value)) && Number(value) >= 0),
  maxNumber: (value: Value, limit: Value) => isEmpty(value) || wholeNumber(value) <= wholeNumber(limit),
  minNumber: (value: Value, limit: Value) => isEmpty(value) || wholeNumber(value) >= wholeNumber(limit),
}
