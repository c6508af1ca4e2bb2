import type { CSSProperties, ReactElement } from "react"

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

/** Screens one upon the other, in the browser. Those behind stay as the user left them. */
export const ScreenPile = ({ routes, front, descriptors }: ScreenPileProps) => (
  <div style={PILE}>
    {routes.map(({ key }, at) => (
      <div key={key} style={at === front ? FRONT : BEHIND}>
        {descriptors[key].render()}
      </div>
    ))}
  </div>
)
