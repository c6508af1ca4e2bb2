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

/** Out of reach, but still laid out: lists and pagers would take a size of 0 for their own. */
const BEHIND: CSSProperties = { ...FRONT, visibility: "hidden" }

const DOUBLE_CLICK_MS = 500

/** The second press of a double click isn't meant for the screen that the first one has opened. */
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

/** Screens one upon the other, in the browser. Those behind stay as the user left them. */
export const ScreenPile = ({ routes, front, descriptors }: ScreenPileProps) => (
  <div style={PILE} onClickCapture={useSinglePress(routes[front]?.key)}>
    {routes.map(({ key }, at) => (
      <div key={key} style={at === front ? FRONT : BEHIND}>
        {descriptors[key].render()}
      </div>
    ))}
  </div>
)
