export interface Note {
  id: number
  content: string
}

/**
 * Joins the notes of a day. There can be two, if both parents have written one at the same time.
 */
export const joinNotes = (notes: readonly Note[] = []) =>
  [...notes]
    .sort((one, other) => one.id - other.id)
    .map(({ content }) => content)
    .join("\n")

/**
 * The changes to a day's stored notes. If the comment wasn't edited there are none, as the other
 * parent may have written something meanwhile.
 */
export const getNoteChanges = <Stored extends Note>(stored: readonly Stored[], comment: string) => {
  const isChanged = comment !== joinNotes(stored)
  return {
    isWritten: isChanged && comment !== "",
    /** A new comment replaces the first note. */
    removed: isChanged ? stored.slice(comment ? 1 : 0) : [],
  }
}
