const isSame = (one: unknown, other: unknown) =>
  Object.is(one, other) ||
  (typeof one === "object" &&
    typeof other === "object" &&
    JSON.stringify(one) === JSON.stringify(other))

/**
 * Whether a day looks the same as before. Marks are compared by content, as all are computed again
 * when one changes.
 */
export const isSameCell = <Props extends object>(before: Props, after: Props) => {
  const names = new Set([...Object.keys(before), ...Object.keys(after)]) as Set<keyof Props>
  return [...names].every(name => isSame(before[name], after[name]))
}
