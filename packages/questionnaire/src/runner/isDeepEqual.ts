/**
 * Walks nested arrays and objects until the first difference. Object.is settles primitives, so NaN
 * equals itself but 0 differs from -0, and the order of keys doesn't matter.
 */
const isRecord = (value: unknown): value is object => typeof value === "object" && value !== null

/** Compares two JSON values. */
export const isDeepEqual = (one: unknown, other: unknown): boolean => {
  if (Object.is(one, other)) return true
  if (!isRecord(one) || !isRecord(other) || Array.isArray(one) !== Array.isArray(other))
    return false
  const entries = Object.entries(one)
  return (
    entries.length === Object.keys(other).length &&
    entries.every(
      ([name, value]) => Object.hasOwn(other, name) && isDeepEqual(value, Reflect.get(other, name)),
    )
  )
}
