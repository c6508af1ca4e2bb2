/** The text itself when it is a version of dotted numbers. */
export const validVersion = (text: string) =>
  /^\d+(\.\d+)*$/.test(text.trim()) ? text.trim() : undefined

export const shouldUpdate = (installed: string, minimum: string) => {
  const [has, needs] = [installed, minimum].map(version => version.split(".").map(Number))
  const length = Math.max(has.length, needs.length)
  for (let at = 0; at < length; at++) {
    const difference = (has[at] ?? 0) - (needs[at] ?? 0)
    if (difference) return difference < 0
  }
  return false
}
