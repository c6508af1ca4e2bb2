import { logAddChild } from "@/analytics/accountEvents"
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
}

const AddKidScreen = () => {
  const { originScreen, allowTherapyPromotion, ...target } = useScreenParams(
    COMMON_SCREEN_STACK.ADD_KID_SCREEN,
  )
  const dispatch = useAppDispatch()
  const { promote, promotionAlert } = useTherapyPromotion({
    isAllowed: allowTherapyPromotion,
    originScreen: COMMON_SCREEN_STACK.ADD_KID_SCREEN,
  })

  const handleSubmitKid = (child: Kid) => {
    void logAddChild({ screen: originScreen })
    promote({ children: [child] }, () => redirectAfterAdding(target, child.id, dispatch))
  }

  return (
    <>
      <AddKidComponent onKidSubmit={handleSubmitKid} />
      {promotionAlert}
    </>
  )
}

export default AddKidScreen
