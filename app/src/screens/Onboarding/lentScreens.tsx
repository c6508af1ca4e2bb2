import type { ComponentType } from "react"

import { late } from "@/navigation/late"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { OnboardingMobileScreens } from "../Forms/formActions"
import { DISPLAYED_CHART, type DisplayedChart } from "../Growth/growthKinds"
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

const AddMeasureScreen = lend(
  async () => (await import("../Growth/AddMeasureScreenOnboarding")).AddMeasureScreenOnboarding,
)

const forMeasure = (target: DisplayedChart) =>
  forChild(once(({ onNext }) => <AddMeasureScreen target={target} onNext={onNext} />))

/** Screens of the trackers. What isn't here yet is passed by. */
export const lentScreens: Record<string, ComponentType<CustomScreenProps>> = {
  [OnboardingMobileScreens.FEATURES_FEED]: forChild(
    lendForm(
      async () => (await import("../Feeding/AddMealScreenOnboarding")).AddMealScreenOnboarding,
    ),
  ),
  [OnboardingMobileScreens.FEATURES_SLEEP]: forChild(
    lendForm(
      async () => (await import("../Sleep/AddSleepScreenOnboarding")).AddSleepScreenOnboarding,
    ),
  ),
  [OnboardingMobileScreens.FEATURES_DIAPER]: forChild(
    lendForm(
      async () => (await import("../Diapers/AddDiaperScreenOnboarding")).AddDiaperScreenOnboarding,
    ),
  ),
  [OnboardingMobileScreens.FEATURES_BABY_3D]: lend(
    async () => (await import("../BabyScene/BabySceneScreenOnboarding")).BabySceneScreenOnboarding,
  ),
  [OnboardingMobileScreens.FEATURE_FERTILITY]: lendForm(
    async () => (await import("../Cycle/entry/AddSymptomScreen")).AddSymptomScreenOnboarding,
  ),
  [OnboardingMobileScreens.ADD_APPOINTMENT_CALENDAR]: lendForm(
    async () => (await import("../Appointments/AppointmentForm")).AppointmentFormScreenOnboarding,
  ),
  [OnboardingMobileScreens.ADD_CHILD_CARE_ENTRY_SCREEN]: forChild(
    lendForm(async () => (await import("../Calendar/onboardingSteps")).AddChildCareEntryOnboarding),
  ),
  [OnboardingMobileScreens.ADD_PREGNANCY_SYMPTOM_SCREEN]: lendForm(
    async () => (await import("../Calendar/onboardingSteps")).AddPregnancySymptomScreenOnboarding,
  ),
  [OnboardingMobileScreens.FEATURES_CHILD_GROWTH_HEIGHT]: forMeasure(DISPLAYED_CHART.HEIGHT),
  [OnboardingMobileScreens.FEATURES_CHILD_GROWTH_WEIGHT]: forMeasure(DISPLAYED_CHART.WEIGHT),
  [OnboardingMobileScreens.FEATURES_CHILD_GROWTH_CRANIAL]: forMeasure(DISPLAYED_CHART.CRANIAL),
}
