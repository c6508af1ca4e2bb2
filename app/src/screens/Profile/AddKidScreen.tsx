/*
 * Runs the flow of adding a child: the form reports the saved child, the events are logged, and
 * then the user may see a promotion before being redirected. The route parameters steer each of
 * these steps.
 */
import { logAddChild, logDeletePregnancy } from "@/analytics/accountEvents"
import type { Kid } from "@/domain/user"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useAppDispatch } from "@/store/hooks"

import { AddKidComponent } from "./AddKidComponent"
import { type AddKidTarget, redirectAfterAdding } from "./redirectAfterAdding"
import { useTherapyPromotion } from "./useTherapyPromotion"

export interface AddKidParams extends AddKidTarget {
  /** Where the user came from, for the analytics. */
  originScreen: string
  allowTherapyPromotion: boolean
  /** The user has said that the current pregnancy has ended with this birth. */
  endsPregnancy: boolean
}

const AddKidScreen = () => {
  // Whatever isn't picked out here ends up in target and goes to redirectAfterAdding, so a new
  // parameter with another purpose has to be named in this list.
  const { originScreen, allowTherapyPromotion, endsPregnancy, ...target } = useScreenParams(
    COMMON_SCREEN_STACK.ADD_KID_SCREEN,
  )
  const dispatch = useAppDispatch()
  // The promotion gets this screen as its origin, while logAddChild below reports the one the user
  // came from.
  const { promote, promotionAlert } = useTherapyPromotion({
    isAllowed: allowTherapyPromotion,
    originScreen: COMMON_SCREEN_STACK.ADD_KID_SCREEN,
  })

  const handleSubmitKid = (child: Kid) => {
    void logAddChild({ screen: originScreen })
    if (endsPregnancy) void logDeletePregnancy({ cause: "birth" })
    // The redirect is a callback and isn't run here, because the alert is rendered by this screen
    // and would vanish with it.
    promote({ children: [child] }, () => redirectAfterAdding(target, child.id, dispatch))
  }

  return (
    <>
      <AddKidComponent endsPregnancy={endsPregnancy} onKidSubmit={handleSubmitKid} />
      {promotionAlert}
    </>
  )
}

export default AddKidScreen
