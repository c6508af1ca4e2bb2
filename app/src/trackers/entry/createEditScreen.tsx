import type { ComponentType } from "react"

import type { Kid } from "@/domain/user"
import type { RouteParams } from "@/navigation/routeParams"
import type { Tool } from "@/navigation/toolRegistry"
import { useScreenParams } from "@/navigation/useScreenParams"

import { createChildScreen } from "../child/createChildScreen"

/** The routes with an entry of a child as their parameter `measure`. */
type EditRoute = {
  [Name in keyof RouteParams]: RouteParams[Name] extends { measure: { childId: number } }
    ? Name
    : never
}[keyof RouteParams]

/** Creates a screen that edits the entry in its parameters. `Screen` receives them all. */
export const createEditScreen = <Name extends EditRoute>(
  route: Name,
  tool: Tool,
  Screen: ComponentType<{ child: Kid } & RouteParams[Name]>,
) => {
  // It is only rendered with an entry.
  const Form = Screen as ComponentType<{ child: Kid }>
  return createChildScreen(
    tool,
    ({ child }) => {
      const params = useScreenParams(route)
      return params.measure ? <Form {...params} child={child} /> : null
    },
    { useChildId: () => useScreenParams(route).measure?.childId },
  )
}
