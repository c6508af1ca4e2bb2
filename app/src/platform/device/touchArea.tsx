import type { ComponentType } from "react"

/** Phones take `hitSlop` for what lies around a small element. */
export const TouchArea: ComponentType | undefined = undefined
