import type { ComponentType } from "react"

import type { Kid } from "@/domain/user"
import { canGoBack, goBack } from "@/navigation/navigate"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { openTool } from "../openTool"
import { type ModalOrigin, NoChildModal } from "./NoChildModal"
import { useScreenChild } from "./useScreenChild"

export interface ScreenChild {
  child: Kid
  childList: readonly Kid[]
  selectChild: (child: Kid) => void
}

/** How the screens of the tools are told their child. */
interface ChildParams {
  childId: number
  selectedChild: Kid
  child: Kid
  /** The entry that is shown. */
  measure: { childId: number }
}

const leave = () => {
  if (canGoBack()) goBack()
  else openTool(JOURNALING_STACK.JOURNALING_SCREEN)
}

/**
 * A screen about a child. A user without children is offered to add one in its place. It begins
 * afresh for another child, unless `isOneForAll`.
 */
export const createChildScreen =
  (origin: ModalOrigin, Screen: ComponentType<ScreenChild>, { isOneForAll = false } = {}) =>
  () => {
    const params = useScreenParams<ChildParams>()
    const { childId, measure, ...named } = params
    const namedId = childId ?? (named.selectedChild ?? named.child)?.id ?? measure?.childId
    const { child, ...others } = useScreenChild(namedId, params)
    return child ? (
      <Screen key={isOneForAll ? undefined : child.id} child={child} {...others} />
    ) : (
      <NoChildModal origin={origin} close={leave} />
    )
  }
