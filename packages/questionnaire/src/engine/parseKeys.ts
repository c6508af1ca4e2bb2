/**
 * Reads the option keys from the answer to a select question; undefined if it holds anything else.
 */
export const parseKeys = (answer: string): unknown[] | undefined => {
  try {
    const keys: unknown = JSON.parse(answer)
    return Array.isArray(keys) ? keys : undefined
  } catch {
    return undefined
  }
}
