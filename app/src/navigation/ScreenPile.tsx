import { type CSSProperties, type MouseEvent, type ReactElement, useEffect, useRef } from "react"

import { colorTokens } from "@/design/tokens"

interface ScreenPileProps {
  routes: { key: string }[]
  front: number
  descriptors: Record<string, { render: () => ReactElement }>
}

const PILE: CSSProperties = { position: "relative", flex: 1 }

const FRONT: CSSProperties = {
  position: "absolute",
  inset: 0,
  display: "flex",
  flexDirection: "column",
  backgroundColor: colorTokens.surface.secondary,
}

/** Hidden but still laid out: without a size, lists and pagers would lose their place. */
const BEHIND: CSSProperties = { ...FRONT, visibility: "hidden" }

const DOUBLE_CLICK_MS = 500

/**
 * Ignores the second press of a double click, which would hit the screen that the first one has
 * opened.
 */
const useSinglePress = (frontKey?: string) => {
  const changedAt = useRef(Number.NEGATIVE_INFINITY)
  // biome-ignore lint/correctness/useExhaustiveDependencies: notes when another screen comes
  useEffect(() => {
    changedAt.current = performance.now()
  }, [frontKey])
  return (event: MouseEvent) => {
    const isNew = event.timeStamp - changedAt.current < DOUBLE_CLICK_MS
    if (event.detail > 1 && isNew) event.stopPropagation()
  }
}

/** A stack of screens in the browser. Those behind keep their state. */
export const ScreenPile = ({ routes, front, descriptors }: ScreenPileProps) => (
  <div style={PILE} onClickCapture={useSinglePress(routes[front]?.key)}>
    {routes.map(({ key }, at) => (
      <div key={key} style={at === front ? FRONT : BEHIND}>
        {descriptors[key].render()}
      </div>
    ))}
  </div>
)
