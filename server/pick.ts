/** Some fields of a record, by their names in one text; those that it lacks are left out. */
export const pick = (record: Record<string, any>, fields: string) =>
  Object.fromEntries(
    fields.split(' ').flatMap(field => (record[field] === undefined ? [] : [[field, record[field]]])),
  )
