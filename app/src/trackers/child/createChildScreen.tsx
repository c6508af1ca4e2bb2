import type { ComponentType } from "react"

import type { Kid } from "@/domain/user"
import { canGoBack, goBack } from "@/navigation/navigate"
import { JOURNALING_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"
import type { Tool } from "@/navigation/toolRegistry"
import { useScreenParams } from "@/navigation/useScreenParams"

import { openTool } from "../openTool"
import { NoChildModal } from "./NoChildModal"
import { useScreenChild } from "./useScreenChild"

export interface ScreenChild {
  child: Kid
  childList: readonly Kid[]
  selectChild: (child: Kid) => void
}

interface Options {
  /** Keeps the screen's state when another child is chosen. */
  isOneForAll?: boolean
  /** Finds the child when the route has no `childId`. */
  useChildId?: () => number | undefined
}

const useNoChildId = () => undefined

const leave = () => {
  if (canGoBack()) goBack()
  else openTool(JOURNALING_STACK.JOURNALING_SCREEN)
}

/** Creates a screen about a child. Users without children are invited to add one instead. */
export const createChildScreen =
  (
    tool: Tool,
    Screen: ComponentType<ScreenChild>,
    { isOneForAll, useChildId = useNoChildId }: Options = {},
  ) =>
  () => {
    const params = useScreenParams(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR)
    const otherId = useChildId()
    const namedId = params.childId ?? (params.selectedChild ?? params.child)?.id ?? otherId
    const { child, ...others } = useScreenChild(namedId, params)
    return child ? (
      <Screen key={isOneForAll ? undefined : child.id} child={child} {...others} />
    ) : (
      <NoChildModal tool={tool} close={leave} />
    )
  }
