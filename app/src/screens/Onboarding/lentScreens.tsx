import type { ComponentType } from "react"

import { late } from "@/navigation/late"
import { useSelectCurrentChildren } from "@/store/slices/user"

import type { DisplayedChart } from "../Growth/growthKinds"
import type { CustomScreenProps } from "./customScreen"
import { PassedBy } from "./PassedBy"

interface FertilityOnboardingRunnerProps {
  origin: string
  onCancel: () => void
  onFinish: () => void
}

// The app doesn't have it yet: its steps are left out.
export const FertilityOnboardingRunner: ComponentType<FertilityOnboardingRunnerProps> | undefined =
  undefined

/** Screens that need a child are passed by without one. */
const forChild = (Screen: ComponentType<CustomScreenProps>) => (props: CustomScreenProps) =>
  useSelectCurrentChildren().length ? <Screen {...props} /> : <PassedBy {...props} />

export const AddMealScreenOnboarding = forChild(
  late(async () => (await import("../Feeding/AddMealScreenOnboarding")).AddMealScreenOnboarding),
)

const createGrowthStep = (target: DisplayedChart) =>
  forChild(
    late(async () => {
      const { AddMeasureScreenOnboarding } = await import("../Growth/AddMeasureScreenOnboarding")
      return ({ onNext }: CustomScreenProps) => (
        <AddMeasureScreenOnboarding onNext={onNext} target={target} />
      )
    }),
  )

export const AddWeightOnboarding = createGrowthStep("weight")
export const AddHeightOnboarding = createGrowthStep("height")
export const AddCranialOnboarding = createGrowthStep("cranial")
