import { useState } from "react"

import { goBack } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { AddKidComponent } from "./AddKidComponent"

/**
 * The child of the screen. It stays until the screen is closed, even if it is deleted meanwhile.
 */
const useShownChild = (childId?: number) => {
  const stored = useSelectCurrentChildren().find(({ id }) => id === childId)
  const [shown, setShown] = useState(stored)
  if (stored && stored !== shown) setShown(stored)
  return stored ?? shown
}

const KidDetailScreen = () => {
  const { childId } = useScreenParams(COMMON_SCREEN_STACK.KID_DETAIL_SCREEN)
  return <AddKidComponent child={useShownChild(childId)} onKidSubmit={goBack} />
}

export default KidDetailScreen
