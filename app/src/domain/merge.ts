export type PlainRecord = Record<string, unknown>

export const isPlainRecord = (value: unknown): value is PlainRecord =>
  typeof value === "object" && value !== null && !Array.isArray(value)

const mergeValues = (stored: unknown, incoming: unknown): unknown => {
  if (incoming === undefined) return stored
  if (Array.isArray(stored) && Array.isArray(incoming))
    return [
      ...incoming.map((value, at) => (at < stored.length ? mergeValues(stored[at], value) : value)),
      ...stored.slice(incoming.length),
    ]
  if (isPlainRecord(stored) && isPlainRecord(incoming))
    return {
      ...stored,
      ...Object.fromEntries(
        Object.entries(incoming).map(([key, value]) => [
          key,
          mergeValues(Object.hasOwn(stored, key) ? stored[key] : undefined, value),
        ]),
      ),
    }
  return incoming
}

/**
 * Brings a stored record up to date with a partial one: absent values keep what is stored, null
 * replaces it, records merge field by field and lists position by position.
 */
export const deepMerge = <T extends object>(stored: T, incoming: object) =>
  mergeValues(stored, incoming) as T
