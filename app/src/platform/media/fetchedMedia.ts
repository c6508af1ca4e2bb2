import { useEffect, useState } from "react"

import { firstDraw } from "../start/firstDraw"

/** In ms, how long unused media are kept: enough to leave a screen and return. */
const KEPT_UNUSED_MS = 60_000

type Entry = {
  address: Promise<string>
  /** The local address, once the file has been fetched. */
  ready?: string
  users: number
  release?: ReturnType<typeof setTimeout>
}

const entries = new Map<string, Entry>()

const download = async (uri: string, headers: Record<string, string>) => {
  await firstDraw
  // The browser takes the authorization off when an answer leads to another origin.
  const answer = await fetch(uri, { headers })
  if (!answer.ok) throw new Error(`${uri} answered ${answer.status}`)
  return URL.createObjectURL(await answer.blob())
}

const borrow = (uri: string, headers: Record<string, string>): Entry => {
  const known = entries.get(uri)
  if (known) {
    clearTimeout(known.release)
    known.users += 1
    return known
  }
  const entry: Entry = { address: download(uri, headers), users: 1 }
  entries.set(uri, entry)
  entry.address.then(
    address => {
      entry.ready = address
    },
    // The next use tries again.
    () => entries.delete(uri),
  )
  return entry
}

const giveBack = (uri: string, entry: Entry) => {
  entry.users -= 1
  if (entry.users > 0) return
  entry.release = setTimeout(() => {
    if (entries.get(uri) === entry) entries.delete(uri)
    entry.address.then(URL.revokeObjectURL, () => undefined)
  }, KEPT_UNUSED_MS)
}

/** For a player outside React. It calls the returned function when it no longer needs the file. */
export const borrowMedia = (uri: string, headers: Record<string, string>) => {
  const entry = borrow(uri, headers)
  return { address: entry.address, giveBack: () => giveBack(uri, entry) }
}

/** Fetches media that will be shown soon. */
export const fetchMediaAhead = async (uri: string, headers: Record<string, string>) => {
  const entry = borrow(uri, headers)
  await entry.address.finally(() => giveBack(uri, entry))
}

/**
 * Returns an address for the browser's media elements, which can't send headers. Undefined while
 * protected media are being fetched.
 */
export const useFetchedMedia = (
  uri: string | undefined,
  headers: Record<string, string> | undefined,
  onError?: (error: Error) => void,
): string | undefined => {
  const [fetched, setFetched] = useState<{ uri: string; address: string }>()
  const isProtected = headers !== undefined

  // biome-ignore lint/correctness/useExhaustiveDependencies: a renewed token fetches nothing anew
  useEffect(() => {
    if (!uri || !headers) return
    const entry = borrow(uri, headers)
    let isWanted = true
    entry.address.then(
      address => isWanted && setFetched({ uri, address }),
      error => isWanted && onError?.(error),
    )
    return () => {
      isWanted = false
      giveBack(uri, entry)
    }
  }, [uri, isProtected])

  if (!uri || !isProtected) return uri
  return fetched?.uri === uri ? fetched.address : entries.get(uri)?.ready
}
