import type { RecordId } from "./datedPages"

/** A stored record as a form has left it, and as the form was opened with it. */
export type Edited<Entry extends object> = Entry & { before?: object }

/**
 * What a form has changed, and the record's id. Only this is sent: the service lays it over the
 * newest record, in which the other parent may have corrected something else meanwhile.
 */
export const getChanges = <Entry extends Partial<Entry> & { id: RecordId }>({
  before,
  ...edited
}: Edited<Entry>): Entry => {
  const isChanged = ([field, value]: [string, unknown]) =>
    field === "id" ||
    !before ||
    JSON.stringify(value) !== JSON.stringify(Reflect.get(before, field))
  return Object.fromEntries(Object.entries(edited).filter(isChanged)) as Entry
}
