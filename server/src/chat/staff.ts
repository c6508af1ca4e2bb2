/*
 * Lists the professionals who answer in the chat and the kind of room each of them serves. Their
 * names, pictures and descriptions come from the content library in the reader's language, so an
 * id must exist both here and among the library's experts.
 */
import type { Language } from "../content/library.ts"
import { openLibrary } from "../content/library.ts"

/** The professionals who answer, as ids of experts in the demo content. */
const STAFF = [
  { id: 1, profession: "midwife", rooms: "parent" },
  { id: 4, profession: "paediatric_nurse", rooms: "child" },
  { id: 2, profession: "paediatric_doctor", rooms: "child" },
] as const

/**
 * With false, the comparison with "parent" must be false as well, which leaves the ids 4 and 2.
 */
export const staffOf = (isParentRoom: boolean) =>
  STAFF.filter(({ rooms }) => (rooms === "parent") === isParentRoom)

export const isStaff = (expertId: number) => STAFF.some(({ id }) => id === expertId)

export const describeStaff = (staffId: number, language: Language, origin: string) => {
  const library = openLibrary(language)
  const expert = library.collection("expert")?.find(({ id }) => id === staffId)
  const known = STAFF.find(({ id }) => id === staffId)
  // A library without experts ends here too, as the optional call then yields undefined.
  if (!expert || !known) throw new Error(`Nobody of the staff has the id ${staffId}.`)
  const { image, name, longDescription } = expert
  const picture = library.entry(image as Parameters<typeof library.entry>[0])
  return {
    id: staffId,
    name: String(name),
    avatar: `${origin}${picture.url}`,
    profession: known.profession,
    description: String(longDescription),
  }
}
