import { getUuid } from "@/platform/identity/crypto"

import { getErrorStatus } from "./errors"

/** The keys of a form's writes that have no answer yet, by the content of each write. */
export type WriteKeys = Map<string, string>

let keysOfForm: WriteKeys | undefined

/**
 * Runs `write`. The requests that it starts synchronously take their keys from the form's `keys`.
 */
export const writeWithKeys = <Result>(keys: WriteKeys, write: () => Result): Result => {
  keysOfForm = keys
  try {
    return write()
  } finally {
    keysOfForm = undefined
  }
}

/**
 * Sends a write with a key. When the form sends the same content again because no answer came, it
 * has the same key, and the server does it only once.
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
