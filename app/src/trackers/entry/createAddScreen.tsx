import { type ComponentType, useEffect } from "react"

import type { Kid } from "@/domain/user"
import { goBack } from "@/navigation/navigate"
import { useScreenParams } from "@/navigation/useScreenParams"

import { createChildScreen } from "../child/createChildScreen"
import type { ModalOrigin } from "../child/NoChildModal"
import { useScreenChild } from "../child/useScreenChild"
import { replaceByTool } from "../openTool"

export interface AddScreenProps {
  child: Kid
  /** Called once the entry is saved. */
  onSubmit: () => void
  /** Given by the onboarding, where nothing can be timed and nothing lies behind the screen. */
  onSkip?: () => void
}

interface AddParams {
  /** Leads from the save to the tracker's home, not back. */
  goBackToHomeTool: boolean
}

/** A screen that adds an entry of a child. `Screen` also receives the route's other parameters. */
export const createAddScreen = <Params extends object>(
  origin: ModalOrigin,
  homeScreen: string,
  Screen: ComponentType<AddScreenProps & Partial<Params>>,
) =>
  createChildScreen(origin, ({ child }) => {
    const params = useScreenParams<Params & AddParams>()
    const openHome = () => replaceByTool(homeScreen, { childId: child.id })
    return (
      <Screen {...params} child={child} onSubmit={params.goBackToHomeTool ? openHome : goBack} />
    )
  })

/** The same screen as a step of the onboarding: for the first child, to be filled in or skipped. */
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
