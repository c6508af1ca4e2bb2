import { goBack, navigate, pop } from "@/navigation/navigate"
import {
  CONSULTATION_STACK,
  JOURNALING_STACK,
  NAVIGATOR_NAMES,
  THERAPY_STACK,
} from "@/navigation/routes"
import { appointmentCreators } from "@/store/slices/consultationAppointment"
import type { AppDispatch } from "@/store/store"

export interface AddKidTarget {
  /** Where the user was heading when a child, or a pregnancy, was found missing. */
  targetScreen?: string
  targetParams?: object
}

const TRACKERS: readonly string[] = [
  JOURNALING_STACK.KID_GROWTH_SCREEN,
  JOURNALING_STACK.SLEEP_SCREEN,
  JOURNALING_STACK.CHILD_FEED_SCREEN,
  JOURNALING_STACK.DIAPER_SCREEN,
  JOURNALING_STACK.CONTRACTION_SCREEN,
  JOURNALING_STACK.MY_WEIGHT_SCREEN,
]

/** Leads on to where the user was heading, or back. */
export const redirectAfterAdding = (
  { targetScreen = "", targetParams }: AddKidTarget,
  childId: number | undefined,
  dispatch: AppDispatch,
) => {
  if (TRACKERS.includes(targetScreen)) {
    pop()
    navigate(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, { screen: targetScreen })
  } else if (targetScreen === JOURNALING_STACK.CHILD_CALENDAR && childId) {
    pop()
    navigate(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, { screen: targetScreen, params: { childId } })
  } else if (targetScreen === CONSULTATION_STACK.ADD_CONTEXT_SCREEN && childId) {
    dispatch(appointmentCreators.setChildId(childId))
    navigate(NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR, { screen: targetScreen })
  } else if (targetScreen === THERAPY_STACK.REDIRECTION_SCREEN) {
    // The programme's set-up lies below.
    pop(2)
    navigate(NAVIGATOR_NAMES.THERAPY_NAVIGATOR, { screen: targetScreen, params: targetParams })
  } else goBack()
}
