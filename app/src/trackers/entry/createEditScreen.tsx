import type { ComponentType } from "react"

import type { Kid } from "@/domain/user"
import type { RouteParams } from "@/navigation/routeParams"
import type { Tool } from "@/navigation/toolRegistry"
import { useScreenParams } from "@/navigation/useScreenParams"

import { createChildScreen } from "../child/createChildScreen"

/** The routes that are given an entry of a child as `measure`. */
type EditRoute = {
  [Name in keyof RouteParams]: RouteParams[Name] extends { measure: { childId: number } }
    ? Name
    : never
}[keyof RouteParams]

/** A screen that edits the entry which its route carries. `Screen` receives the route's parameters. */
export const createEditScreen = <Name extends EditRoute>(
  route: Name,
  tool: Tool,
  Screen: ComponentType<{ child: Kid } & RouteParams[Name]>,
) => {
  // It is only drawn with an entry.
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
