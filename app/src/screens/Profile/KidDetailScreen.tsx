import { useState } from "react"

import { goBack } from "@/navigation/navigate"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { AddKidComponent } from "./AddKidComponent"

/** A child that is deleted, here or by the co-parent, stays until the screen is left. */
const useShownChild = (kidId?: number) => {
  const stored = useSelectCurrentChildren().find(({ id }) => id === kidId)
  const [shown, setShown] = useState(stored)
  if (stored && stored !== shown) setShown(stored)
  return stored ?? shown
}

const KidDetailScreen = () => {
  const { kidId } = useScreenParams<{ kidId: number }>()
  return <AddKidComponent child={useShownChild(kidId)} onKidSubmit={goBack} />
}

export default KidDetailScreen
