import { useEffect, useMemo, useState } from "react"

import { useScreenFocus } from "@/api/http/screenFocus"
import type { TherapyTool } from "@/api/therapyRecords"
import type { TherapyToolEntry } from "@/api/therapyTools"
import { getDayText } from "@/domain/dates"

export const listUndoneTools = (
  tools: readonly TherapyTool[],
  answers: readonly TherapyToolEntry[],
  today = getDayText(),
) => tools.filter(({ slug }) => !answers.some(each => each.slug === slug && each.date === today))

/**
 * Asks for what hasn't been answered today, one after the other. Who closes the question isn't asked
 * again before the screen comes back or something has changed.
 */
export const useToolSheet = (
  tools?: readonly TherapyTool[] | null,
  answers?: readonly TherapyToolEntry[],
) => {
  const isFocused = useScreenFocus()
  const [closedFor, setClosedFor] = useState<string>()
  const undone = useMemo(
    () => (isFocused && answers ? listUndoneTools(tools ?? [], answers) : []),
    [isFocused, tools, answers],
  )
  useEffect(() => {
    if (!isFocused) setClosedFor(undefined)
  }, [isFocused])

  const state = undone.map(({ slug }) => slug).join()
  return {
    unDoneTool: undone[0],
    isVisible: undone.length > 0 && closedFor !== state,
    onClose: () => setClosedFor(state),
  }
}
