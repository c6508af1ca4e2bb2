import { goBack, navigate, pop } from "@/navigation/navigate"
import { CONSULTATION_STACK, NAVIGATOR_NAMES, THERAPY_STACK } from "@/navigation/routes"
import { getTools } from "@/navigation/toolRegistry"
import { appointmentCreators } from "@/store/slices/consultationAppointment"
import type { AppDispatch } from "@/store/store"
import { openTool } from "@/trackers/openTool"

export interface AddKidTarget {
  /** The screen that the user wanted to open when a child or a pregnancy was missing. */
  targetScreen?: string
  targetParams?: object
}

/** Opens the screen that the user wanted, or goes back. */
export const redirectAfterAdding = (
  { targetScreen = "", targetParams }: AddKidTarget,
  childId: number | undefined,
  dispatch: AppDispatch,
) => {
  const tool = getTools().find(({ screen }) => screen === targetScreen)
  if (tool?.needs?.next === "tool") {
    pop()
    openTool(tool.screen)
  } else if (tool?.needs?.next === "toolOfNewChild" && childId) {
    pop()
    openTool(tool.screen, { childId })
  } else if (targetScreen === CONSULTATION_STACK.ADD_CONTEXT_SCREEN && childId) {
    dispatch(appointmentCreators.setChildId(childId))
    navigate(NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR, { screen: targetScreen })
  } else if (targetScreen === THERAPY_STACK.REDIRECTION_SCREEN) {
    // The setup of the programme lies below.
    pop(2)
    navigate(NAVIGATOR_NAMES.THERAPY_NAVIGATOR, { screen: targetScreen, params: targetParams })
  } else goBack()
}
