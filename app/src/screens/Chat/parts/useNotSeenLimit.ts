import type { KitMessage } from "@qel/chat-kit"
import { useMemo, useRef } from "react"
import { useTranslation } from "react-i18next"

import {
  findNotSeenLimit,
  injectNotSeenLimit,
  type NotSeenLimit,
  type Reader,
} from "./notSeenLimit"

/**
 * The messages with the line that tells of the unread ones. With `isFixed` it stays where it is once
 * it is there; otherwise it goes with the messages that are read.
 */
export const useNotSeenLimit = (
  messages: KitMessage[],
  { isMine, hasOlderMessages, isFixed }: Reader & { isFixed: boolean },
) => {
  const { t } = useTranslation("translation", { keyPrefix: "CHAT.DISCUSSION.NOT_SEEN" })
  const decided = useRef<NotSeenLimit>(undefined)
  const found = useMemo(
    () => findNotSeenLimit(messages, { isMine, hasOlderMessages }),
    [messages, isMine, hasOlderMessages],
  )
  decided.current ??= found
  const limit = isFixed ? decided.current : found
  return useMemo(
    () =>
      injectNotSeenLimit(messages, limit, {
        precise: count => t("PRECISE", { count }),
        fuzzy: count => t("FUZZY", { count }),
      }),
    [messages, limit, t],
  )
}
