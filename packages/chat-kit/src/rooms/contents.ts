import { type ChatMessageContent, ChatMessageContentType, type KitMediaItem } from "../records.ts"

type Contents = readonly ChatMessageContent[] | undefined

/** The plain texts of a message, a line each. */
export const contentsToText = (contents: Contents): string =>
  (contents ?? [])
    .filter(({ type }) => type === ChatMessageContentType.TEXT)
    .map(({ data }) => data?.text ?? "")
    .join("\n")

/** The pictures and videos of a message. */
export const contentsToMedia = (contents: Contents): KitMediaItem[] =>
  (contents ?? []).flatMap(({ type, data }, index) => {
    if (type !== ChatMessageContentType.IMAGE && type !== ChatMessageContentType.VIDEO) return []
    const uri = data?.url ?? ""
    const name = uri.slice(uri.lastIndexOf("/") + 1)
    return [{ id: `${type}-${index}`, uri, thumbnail: uri, type, name }]
  })
