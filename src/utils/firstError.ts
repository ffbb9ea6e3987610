/** Finds the message of the first rule that is broken. */
export const firstError = (rules: readonly (readonly [broken: boolean, message: string])[]) =>
  rules.find(([broken]) => broken)?.[1]
