/** The keys in the answer to a select question; nothing where it holds anything else. */
export const parseKeys = (answer: string): unknown[] | undefined => {
  try {
    const keys: unknown = JSON.parse(answer)
    return Array.isArray(keys) ? keys : undefined
  } catch {
    return undefined
  }
}
