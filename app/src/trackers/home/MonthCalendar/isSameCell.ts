const isSame = (one: unknown, other: unknown) =>
  Object.is(one, other) ||
  (typeof one === "object" &&
    typeof other === "object" &&
    JSON.stringify(one) === JSON.stringify(other))

/** Marks are computed anew for all days when one changes: only what they say counts. */
export const isSameCell = <Props extends object>(before: Props, after: Props) => {
  const names = new Set([...Object.keys(before), ...Object.keys(after)]) as Set<keyof Props>
  return [...names].every(name => isSame(before[name], after[name]))
}
