type Table = Record<string, unknown>

/** A record whose fields are all optional, at every depth. */
export type DeepPartial<Value> = Value extends (...values: never[]) => unknown
  ? Value
  : Value extends object
    ? { [Name in keyof Value]?: DeepPartial<Value[Name]> }
    : Value

/**
 * Whether to merge a value field by field. Components can be objects, too, but are replaced as a
 * whole.
 */
const isTable = (value: unknown): value is Table =>
  typeof value === "object" &&
  value !== null &&
  Object.getPrototypeOf(value) === Object.prototype &&
  !("$$typeof" in value)

const mergeTwo = (base: Table, source: Table): Table => {
  const merged = { ...base }
  for (const [name, value] of Object.entries(source)) {
    if (value === undefined) continue
    const before = merged[name]
    merged[name] = isTable(value) ? mergeTwo(isTable(before) ? before : {}, value) : value
  }
  return merged
}

/** Merges records into a new one; later ones win. */
export const deepMerge = <Merged extends object>(...sources: (object | undefined)[]): Merged =>
  sources.reduce<Table>((merged, source) => mergeTwo(merged, (source ?? {}) as Table), {}) as Merged
