import { isPlainRecord } from "@/domain/merge"
import { captureException } from "@/platform/vendors/crashReporting"

/** Every document has them: an editor can have left them empty. */
const HEADINGS = ["title", "name"]

/**
 * Makes `null` count as missing in an answer of the content and search services, in place. Lists of
 * texts and numbers keep theirs: what stands at one place of two lists belongs together.
 */
export const dropEmptyFields = <Answer>(answer: Answer): Answer => {
  if (Array.isArray(answer)) {
    if (answer.some(isPlainRecord))
      answer.splice(0, answer.length, ...answer.filter(entry => entry !== null))
    for (const entry of answer) dropEmptyFields(entry)
  } else if (isPlainRecord(answer)) {
    const record: Record<string, unknown> = answer
    for (const [field, value] of Object.entries(record)) {
      if (value !== null) dropEmptyFields(value)
      else if (HEADINGS.includes(field)) record[field] = ""
      else delete record[field]
    }
  }
  return answer
}

/** Formats a list; what can't be read of it is reported and left out. */
export const formatReadable = <Entry, Output>(
  entries: readonly Entry[] | null | undefined,
  format: (entry: Entry) => Output,
): Output[] =>
  (entries ?? []).flatMap(entry => {
    try {
      return [format(entry)]
    } catch (error) {
      captureException(error)
      return []
    }
  })
