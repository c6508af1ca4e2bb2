import { registerRootComponent } from "expo"
import type { ComponentType } from "react"

/** A turn later: texts and settings are on their way while the first screen is being made. */
export const registerRoot = (Root: ComponentType) => {
  setTimeout(registerRootComponent, 0, Root)
}
