import { goBack, replace } from "@/navigation/navigate"
import { JOURNALING_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { NoChild } from "../shared/NoChild"
import { useScreenChild } from "../shared/useScreenChild"
import { MODAL_ORIGIN } from "../Tools/NoChildModal"
import { AddMealScreenUI } from "./AddMealScreenUI"
import type { AddMealParams } from "./navigation"

const AddMealScreen = () => {
  const { childId, goBackToHomeTool, ...params } = useScreenParams<AddMealParams>()
  const { child } = useScreenChild(childId)
  if (!child) return <NoChild origin={MODAL_ORIGIN.FEED} />

  const openJournal = () =>
    replace(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, {
      screen: JOURNALING_STACK.CHILD_FEED_SCREEN,
      params: { childId: child.id },
    })
  return (
    <AddMealScreenUI {...params} child={child} onSubmit={goBackToHomeTool ? openJournal : goBack} />
  )
}

export default AddMealScreen
