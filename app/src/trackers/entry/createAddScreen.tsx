import { type ComponentType, useEffect } from "react"

import type { Kid } from "@/domain/user"
import { goBack } from "@/navigation/navigate"
import type { ParamsOf, RouteParams } from "@/navigation/routeParams"
import type { Tool } from "@/navigation/toolRegistry"
import { useScreenParams } from "@/navigation/useScreenParams"

import { createChildScreen } from "../child/createChildScreen"
import { useScreenChild } from "../child/useScreenChild"
import { replaceByTool } from "../openTool"

export interface AddScreenProps {
  child: Kid
  /** Called once the entry is saved. */
  onSubmit: () => void
  /** Set in the onboarding, which offers no chronometer and no way back. */
  onSkip?: () => void
}

/** The parameters of these screens besides the child. */
export interface AddEntryParams {
  /** Opens the tracker's home after saving, instead of going back. */
  goBackToHomeTool?: boolean
}

type AddRoute = {
  [Name in keyof RouteParams]: RouteParams[Name] extends AddEntryParams ? Name : never
}[keyof RouteParams]

/**
 * Creates a screen that adds an entry of a child. `Screen` also receives the route's other
 * parameters.
 */
export const createAddScreen = <Name extends AddRoute>(
  route: Name,
  tool: Tool,
  Screen: ComponentType<AddScreenProps & ParamsOf<Name>>,
) => {
  // It gets the route's parameters as they come.
  const Form = Screen as ComponentType<AddScreenProps>
  return createChildScreen(tool, ({ child }) => {
    const params = useScreenParams(route)
    const openHome = () => replaceByTool(tool.screen, { childId: child.id })
    return <Form {...params} child={child} onSubmit={params.goBackToHomeTool ? openHome : goBack} />
  })
}

/** Turns such a screen into a step of the onboarding, for the first child. The user can skip it. */
export const createOnboardingStep =
  <Params extends object>(Screen: ComponentType<AddScreenProps & Params>) =>
  ({ onNext, ...params }: { onNext: () => void } & Params) => {
    const { child } = useScreenChild()
    const hasChild = !!child
    // biome-ignore lint/correctness/useExhaustiveDependencies: the step is over once
    useEffect(() => {
      if (!hasChild) onNext()
    }, [hasChild])
    if (!child) return null
    // What is left of the properties is what the caller declared.
    return <Screen {...(params as Params)} child={child} onSubmit={onNext} onSkip={onNext} />
  }
