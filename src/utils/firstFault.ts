/** What is wrong with a value, and which one it is. */
export interface NamedFault<Name extends string = string> {
  name: Name
  text: string
}

/** Finds the first rule that is broken. */
export const firstFault = <Name extends string>(
  rules: readonly (readonly [name: Name, broken: boolean, text: string])[],
): NamedFault<Name> | undefined => {
  const [name, , text] = rules.find(([, broken]) => broken) ?? []
  return name && text ? { name, text } : undefined
}
