/*
 * Wraps screens of other features so that the onboarding can show them as steps, found by name.
 * `lend` loads a screen's code late, and `lendForm` also passes it through `once`, for forms that
 * only take `onNext`. The tools' steps are collected while this module is evaluated, so the tools
 * have to be registered before that.
 */
import type { ComponentType } from "react"

import { late } from "@/navigation/late"
import { getTools } from "@/navigation/toolRegistry"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { OnboardingMobileScreens } from "../Forms/formActions"
import { LoaderWithStatusComponent } from "../shared/LoaderWithStatusComponent"
import type { CustomScreenProps } from "./customScreen"
import { once, PassedBy } from "./PassedBy"

const lend = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  late(load, <LoaderWithStatusComponent />)

const lendForm = (load: () => Promise<ComponentType<{ onNext: () => void }>>) => once(lend(load))

export const FertilityOnboardingRunner = lend(
  async () => (await import("../Cycle/setup/FertilityOnboardingRunner")).FertilityOnboardingRunner,
)

/** A tracker's first entry; passed by without a child. */
const forChild = (Screen: ComponentType<CustomScreenProps>) => (props: CustomScreenProps) =>
  useSelectCurrentChildren().length ? <Screen {...props} /> : <PassedBy {...props} />

/**
 * One entry for each step of a tool; tools without steps add nothing. If two tools use the same
 * step name, the later one wins, and the fixed entries of `lentScreens` win over both. `forChild`
 * looks for a child when the step is rendered, so one added earlier in the onboarding counts.
 */
const toolSteps = Object.fromEntries(
  getTools().flatMap(({ needs, onboardingSteps = {} }) =>
    Object.entries(onboardingSteps).map(([name, load]) => [
      name,
      needs?.member === "child" ? forChild(lendForm(load)) : lendForm(load),
    ]),
  ),
)

/** Screens of other families. What isn't here yet is passed by. */
export const lentScreens: Record<string, ComponentType<CustomScreenProps>> = {
  ...toolSteps,
  [OnboardingMobileScreens.FEATURES_BABY_3D]: lend(
    async () => (await import("../BabyScene/BabySceneScreenOnboarding")).BabySceneScreenOnboarding,
  ),
  [OnboardingMobileScreens.ADD_APPOINTMENT_CALENDAR]: lendForm(
    async () => (await import("../Appointments/AppointmentForm")).AppointmentFormScreenOnboarding,
  ),
}
