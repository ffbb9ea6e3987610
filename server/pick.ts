/** Some fields of a record; those that it lacks are left out. */
export const pick = (record: Record<string, any>, names: readonly string[]): Record<string, any> =>
  Object.fromEntries(names.flatMap(name => (record[name] === undefined ? [] : [[name, record[name]]])))
