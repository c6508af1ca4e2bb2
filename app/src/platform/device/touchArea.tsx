import type { ComponentType } from "react"

/** Not needed on phones, where `hitSlop` enlarges what can be pressed. */
export const TouchArea: ComponentType | undefined = undefined
