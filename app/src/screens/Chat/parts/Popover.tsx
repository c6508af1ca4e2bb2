import type { PropsWithChildren } from "react"
import { StyleSheet, useWindowDimensions } from "react-native"

import { Modal } from "@/design/overlays/Modal"
import { Stack } from "@/design/Stack"

/** Where something stands in the window. */
export interface Anchor {
  x: number
  y: number
  width: number
  height: number
}

const MARGIN = 16
const GAP = 8
const LINE_HEIGHT = 48
const WIDTH = 176

interface PopoverProps {
  /** Hidden without one. */
  anchor?: Anchor
  onClose: () => void
  /** How many lines it has. */
  lines?: number
}

/** A small menu at what has been pressed: below it, or above where there is no room. */
export const Popover = ({
  anchor,
  onClose,
  lines = 1,
  children,
}: PropsWithChildren<PopoverProps>) => {
  const window = useWindowDimensions()
  const { x = 0, y = 0, width = 0, height = 0 } = anchor ?? {}
  const menuHeight = lines * LINE_HEIGHT
  const below = y + height + GAP
  const top = below + menuHeight + MARGIN < window.height ? below : y - menuHeight - GAP
  const middle = x + width / 2 - WIDTH / 2
  return (
    <Modal isVisible={!!anchor} withBackdrop animationType="fade" onClose={onClose}>
      <Stack
        color="primary"
        radius="xl"
        overflow="hidden"
        role="menu"
        style={[
          styles.menu,
          {
            top: Math.min(Math.max(top, MARGIN), window.height - menuHeight - MARGIN),
            left: Math.min(Math.max(middle, MARGIN), window.width - WIDTH - MARGIN),
          },
        ]}
      >
        {children}
      </Stack>
    </Modal>
  )
}

const styles = StyleSheet.create({ menu: { position: "absolute", width: WIDTH } })
