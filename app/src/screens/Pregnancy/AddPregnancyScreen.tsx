import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useAppDispatch } from "@/store/hooks"

import { redirectAfterAdding } from "../Profile/redirectAfterAdding"
import { useTherapyPromotion } from "../Profile/useTherapyPromotion"
import { AddPregnancyForm } from "./AddPregnancyForm"

export interface AddPregnancyParams {
  /** The tool that the user wanted to open. */
  targetScreen: string
  /** Where the user came from, for the analytics. */
  originScreen: string
  allowTherapyPromotion: boolean
  /** The first day of the last period, by which the due day is proposed: "YYYY-MM-DD" */
  lastPeriod: string
}

const AddPregnancyScreen = () => {
  const { targetScreen, originScreen, allowTherapyPromotion, lastPeriod } = useScreenParams(
    COMMON_SCREEN_STACK.ADD_PREGNANCY_SCREEN,
  )
  const dispatch = useAppDispatch()
  const { promote, promotionAlert } = useTherapyPromotion({
    isAllowed: allowTherapyPromotion,
    originScreen: COMMON_SCREEN_STACK.ADD_PREGNANCY_SCREEN,
  })
  return (
    <>
      <AddPregnancyForm
        originScreen={originScreen}
        lastPeriod={lastPeriod}
        onSubmit={pregnancy =>
          promote({ pregnancy }, () => redirectAfterAdding({ targetScreen }, undefined, dispatch))
        }
      />
      {promotionAlert}
    </>
  )
}

export default AddPregnancyScreen
