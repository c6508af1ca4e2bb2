interface Note {
  id: number
  content: string
}

/** Two parents can write about a day before either phone hears of the other: both texts count. */
export const joinNotes = (notes: readonly Note[] = []) =>
  [...notes]
    .sort((one, other) => one.id - other.id)
    .map(({ content }) => content)
    .join("\n")

/** What the field holds when the stored text changes under it: what was typed stays. */
export const followStored = (typed: string, before: string, now: string) => {
  const own = typed.trim()
  return own === before || own === now ? now : [now, own].filter(Boolean).join("\n")
}
