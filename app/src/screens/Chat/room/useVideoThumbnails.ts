/*
 * Finds videos that have no picture of their own, has one made for each, and puts the results into
 * copies of the messages. The effect reads the messages as they came in, and the memo at the end
 * merges in what has been made so far.
 */
import type { KitMessage } from "@qel/chat-kit"
import { useEffect, useMemo, useRef, useState } from "react"

import { getImageAuthorization } from "@/design/mediaAuthorization"
import { getVideoThumbnail } from "@/platform/media/videoThumbnail"
import { useSelectAuthToken } from "@/store/slices/user"

const getVideos = (messages: readonly KitMessage[]) =>
  messages.flatMap(({ media = [] }) => media.filter(({ type }) => type === "video"))

/** The messages with a picture for each video. Every video is asked once while the room is open. */
export const useVideoThumbnails = (messages: KitMessage[]) => {
  const token = useSelectAuthToken()
  const asked = useRef(new Set<string>())
  const [thumbnails, setThumbnails] = useState<ReadonlyMap<string, string>>(new Map())

  useEffect(() => {
    if (!token) return
    // `add` returns the set, which is truthy, so testing an address also marks it; a second video
    // with the same address is left out.
    const isNew = (uri: string) => !asked.current.has(uri) && asked.current.add(uri)
    const addresses = getVideos(messages)
      .filter(({ uri, thumbnail }) => uri === thumbnail && isNew(uri))
      .map(({ uri }) => uri)
    if (addresses.length === 0) return
    void Promise.all(
      addresses.map(async uri => {
        const headers = getImageAuthorization(uri, token)
        // A failure yields the address itself, so one bad video doesn't lose the pictures of the
        // others.
        return [uri, await getVideoThumbnail(uri, headers).catch(() => uri)] as const
      }),
    ).then(made => setThumbnails(known => new Map([...known, ...made])))
  }, [messages, token])

  return useMemo(
    () =>
      thumbnails.size === 0
        ? messages
        : messages.map(message => ({
            ...message,
            ...(message.media && {
              media: message.media.map(item => ({
                ...item,
                thumbnail: thumbnails.get(item.uri) ?? item.thumbnail,
              })),
            }),
          })),
    [messages, thumbnails],
  )
}
