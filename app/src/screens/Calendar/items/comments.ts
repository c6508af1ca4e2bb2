export interface Note {
  id: number
  content: string
}

/** Two parents can write about a day before either phone hears of the other: both texts count. */
export const joinNotes = (notes: readonly Note[] = []) =>
  [...notes]
    .sort((one, other) => one.id - other.id)
    .map(({ content }) => content)
    .join("\n")

/**
 * What becomes of the stored notes of a day. A comment that wasn't changed leaves them alone: the
 * other parent may have written there meanwhile.
 */
export const getNoteChanges = <Stored extends Note>(stored: readonly Stored[], comment: string) => {
  const isChanged = comment !== joinNotes(stored)
  return {
    isWritten: isChanged && comment !== "",
    /** The first one takes a new comment. */
    removed: isChanged ? stored.slice(comment ? 1 : 0) : [],
  }
}
