import type { ComponentType } from "react"

import type { TherapyProgram } from "@/api/therapies"
import type { AccentName } from "@/design/tokens"
import type { Tool } from "@/navigation/toolRegistry"

type ToolRow = ComponentType<{ tool: Tool; accent?: AccentName }>
type TherapyCard = ComponentType<{ therapy: TherapyProgram }>

let toolRow: ToolRow | undefined
let therapyCard: TherapyCard | undefined

/** Adds what a text can show of tools or programmes, whose rooms can't be imported here. */
export const registerToolRow = (row: ToolRow) => {
  toolRow = row
}

export const registerTherapyCard = (card: TherapyCard) => {
  therapyCard = card
}

export const getToolRow = () => toolRow
export const getTherapyCard = () => therapyCard
