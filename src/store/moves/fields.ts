/** Some fields of a record. */
export const take = <Held extends object, Field extends keyof Held>(record: Held, fields: readonly Field[]) =>
  Object.fromEntries(fields.map(field => [field, record[field]])) as Pick<Held, Field>

/** A count that the server may have left out, one or more up or down, never below 0. */
export const plus = (count: unknown, change: number) => Math.max((Number(count) || 0) + change, 0)
