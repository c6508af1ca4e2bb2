/*
 * Holds the pressed message and its place in the window as one state, so they change together.
 */
import type { KitMessage, PressedView } from "@qel/chat-kit"
import { useState } from "react"

import type { Anchor } from "./Popover"

/** The message whose menu is open, and where it stands. */
export const useMessagePopover = () => {
  const [opened, setOpened] = useState<{ message: KitMessage; anchor: Anchor }>()
  const close = () => setOpened(undefined)
  return {
    message: opened?.message,
    anchor: opened?.anchor,
    close,
    open: (message: KitMessage, view?: PressedView) => {
      // Without a mounted view there is nothing to measure, so an open menu closes instead.
      if (!view?.current) return close()
      view.current.measureInWindow((x, y, width, height) =>
        setOpened({ message, anchor: { x, y, width, height } }),
      )
    },
  }
}
