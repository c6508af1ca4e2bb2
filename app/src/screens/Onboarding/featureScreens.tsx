/*
 * Maps the names of onboarding steps to screens that are loaded when first needed. Steps offered
 * by the registered tools come first, then two fixed ones, which would replace a tool's step of
 * the same name.
 */
import type { ComponentType } from "react"

import { late } from "@/navigation/late"
import { getTools } from "@/navigation/toolRegistry"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { OnboardingMobileScreens } from "../Forms/formActions"
import { LoaderWithStatusComponent } from "../shared/LoaderWithStatusComponent"
import type { CustomScreenProps } from "./customScreen"
import { once, SkippedScreen } from "./SkippedScreen"

/**
 * Shows the loader until the import has resolved.
 */
const lateScreen = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  late(load, <LoaderWithStatusComponent />)

const lateForm = (load: () => Promise<ComponentType<{ onNext: () => void }>>) =>
  once(lateScreen(load))

export const FertilityOnboardingRunner = lateScreen(
  async () => (await import("../Cycle/setup/FertilityOnboardingRunner")).FertilityOnboardingRunner,
)

/** Adds a first entry to a tracker. Skipped without a child. */
const forChild = (Screen: ComponentType<CustomScreenProps>) => (props: CustomScreenProps) =>
  useSelectCurrentChildren().length ? <Screen {...props} /> : <SkippedScreen {...props} />

/**
 * A tool can bring several steps or none. One whose `needs.member` is "child" is wrapped in
 * `forChild`, so the check for children runs when the step is rendered, not when this table is
 * built.
 */
const toolSteps = Object.fromEntries(
  getTools().flatMap(({ needs, onboardingSteps = {} }) =>
    Object.entries(onboardingSteps).map(([name, load]) => [
      name,
      needs?.member === "child" ? forChild(lateForm(load)) : lateForm(load),
    ]),
  ),
)

/** Screens of other families. Those that aren't built yet are skipped. */
export const featureScreens: Record<string, ComponentType<CustomScreenProps>> = {
  ...toolSteps,
  [OnboardingMobileScreens.FEATURES_BABY_3D]: lateScreen(
    async () => (await import("../BabyScene/BabySceneScreenOnboarding")).BabySceneScreenOnboarding,
  ),
  [OnboardingMobileScreens.ADD_APPOINTMENT_CALENDAR]: lateForm(
    async () => (await import("../Appointments/AppointmentForm")).AppointmentFormScreenOnboarding,
  ),
}
