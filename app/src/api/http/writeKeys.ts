import { getUuid } from "@/platform/identity/crypto"

import { getErrorStatus } from "./errors"

/** The keys of a form's writes that wait for their answer or have lost it, by what they say. */
export type WriteKeys = Map<string, string>

let keysOfForm: WriteKeys | undefined

/** The requests that `write` sends at once belong to the form that holds these keys. */
export const writeFor = <Result>(keys: WriteKeys, write: () => Result): Result => {
  keysOfForm = keys
  try {
    return write()
  } finally {
    keysOfForm = undefined
  }
}

/**
 * Sends a write with a key of its own. The same write, sent again by its form because no answer
 * came, has the same key: the server then does it once. `content` is equal for equal writes.
 */
export const withWriteKey = async <Answer>(
  content: string,
  send: (key: string) => Promise<Answer>,
) => {
  const keys: WriteKeys = keysOfForm ?? new Map()
  const key = keys.get(content) ?? getUuid()
  keys.set(content, key)
  try {
    const answer = await send(key)
    keys.delete(content)
    return answer
  } catch (error) {
    // A server that fails, or one on the way to it, doesn't tell whether the write was done.
    const status = getErrorStatus(error)
    if (status >= 400 && status < 500) keys.delete(content)
    throw error
  }
}
