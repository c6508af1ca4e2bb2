type Table = Record<string, unknown>

/** What may hold any part of a record. */
export type DeepPartial<Value> = Value extends (...values: never[]) => unknown
  ? Value
  : Value extends object
    ? { [Name in keyof Value]?: DeepPartial<Value[Name]> }
    : Value

/** Components can be objects, too: they are taken whole. */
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

/** Lays records over one another, the later over the earlier, and changes none of them. */
export const deepMerge = <Merged extends object>(...sources: (object | undefined)[]): Merged =>
  sources.reduce<Table>((merged, source) => mergeTwo(merged, (source ?? {}) as Table), {}) as Merged
