import type { ComponentType } from "react"

import type { TherapyProgram } from "@/api/therapies"
import type { AccentName } from "@/design/tokens"

type ToolRow = ComponentType<{ accent?: AccentName }>
type TherapyCard = ComponentType<{ therapy: TherapyProgram }>

const toolRows = new Map<string, ToolRow>()
let therapyCard: TherapyCard | undefined

/** Tools and programmes stand in rooms behind this one: each tells how a text leads to it. */
export const registerToolRows = (rows: Record<string, ToolRow>) => {
  for (const [id, row] of Object.entries(rows)) toolRows.set(id, row)
}

export const registerTherapyCard = (card: TherapyCard) => {
  therapyCard = card
}

export const getToolRow = (id: string) => toolRows.get(id)
export const getTherapyCard = () => therapyCard
