import type { PartialChatContext } from "@qel/chat-kit"
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { handleWrittenLink } from "@/navigation/linkRouter"
import { openAddress } from "@/platform/page/linking"
import { useAppStore } from "@/store/hooks"

import { getChatContext } from "./chatContext"

/**
 * What a chat takes from the app, with the bubbles' colours where they are others than those of the
 * professionals' rooms. Keeps its record until the language changes: with a new one every message is
 * drawn again.
 */
export const useAppChatContext = (getMessageColor?: PartialChatContext["getMessageColor"]) => {
  const { t } = useTranslation()
  const store = useAppStore()
  return useMemo(
    () => ({
      ...getChatContext(t),
      ...(getMessageColor && { getMessageColor }),
      openLink: async (address: string) =>
        handleWrittenLink(address, store) || openAddress(address),
    }),
    [t, store, getMessageColor],
  )
}
