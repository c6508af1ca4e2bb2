import type { KitMessage } from "@qel/chat-kit"
import { useMemo, useRef } from "react"
import { useTranslation } from "react-i18next"

import {
  findNotSeenLimit,
  injectNotSeenLimit,
  type NotSeenLimit,
  type Reader,
} from "./notSeenLimit"

/** The messages with the line that tells of the unread ones. Decided once, it stays where it is. */
export const useNotSeenLimit = (messages: KitMessage[], reader: Reader) => {
  const { t } = useTranslation("translation", { keyPrefix: "CHAT.DISCUSSION.NOT_SEEN" })
  const decided = useRef<NotSeenLimit>(undefined)
  decided.current ??= findNotSeenLimit(messages, reader)
  const limit = decided.current
  return useMemo(
    () =>
      injectNotSeenLimit(messages, limit, {
        precise: count => t("PRECISE", { count }),
        fuzzy: count => t("FUZZY", { count }),
      }),
    [messages, limit, t],
  )
}
