import { refuse } from "../refusal.ts"
import { openLibrary } from "./library.ts"

/** Refuses any id but the caller's own, and 0, which apps send before they know it. */
export const refuseForeignUser = (sentId: number, userId: number) => {
  if (sentId !== 0 && sentId !== userId) refuse(403, "This belongs to another account.")
}

export const refuseUnknownItem = (collection: string, id: number) => {
  if (
    !openLibrary("en")
      .collection(collection)
      ?.some(entry => entry.id === id)
  )
    refuse(400, `There is no ${collection} ${id}.`)
}
