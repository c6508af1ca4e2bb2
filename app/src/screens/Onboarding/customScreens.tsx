import type { ComponentType } from "react"

import { OnboardingMobileScreens } from "../Forms/formActions"
import { AddKidComponent } from "../Profile/AddKidComponent"
import type { CustomScreenProps } from "./customScreen"
import { FormFamilyMembers } from "./FormFamilyMembers"
import { FamilyCreationScreen } from "./family/FamilyCreationScreen"
import { IntroFormScreen1 } from "./IntroFormScreen1"
import {
  AddCranialOnboarding,
  AddHeightOnboarding,
  AddMealScreenOnboarding,
  AddWeightOnboarding,
} from "./lentScreens"
import { NotificationPermissionComponent } from "./NotificationPermissionComponent"
import { OnboardingIntroductionScreenUI } from "./OnboardingIntroductionScreenUI"

const PITCHES = "optIn_"

const optIns = Object.fromEntries(
  Object.values(OnboardingMobileScreens)
    .filter(id => id.startsWith(PITCHES))
    .map(id => [
      id,
      (props: CustomScreenProps) => (
        <NotificationPermissionComponent {...props} variant={id.slice(PITCHES.length)} />
      ),
    ]),
)

const AddKid = ({ onNext }: CustomScreenProps) => (
  <AddKidComponent onKidSubmit={onNext} onBackPress={onNext} />
)

/** By the names that the questionnaires give them. */
export const customScreens: Record<string, ComponentType<CustomScreenProps>> = {
  ...optIns,
  [OnboardingMobileScreens.FAMILY_CREATION]: FamilyCreationScreen,
  [OnboardingMobileScreens.FEATURES_FEED]: AddMealScreenOnboarding,
  [OnboardingMobileScreens.FEATURES_CHILD_GROWTH_WEIGHT]: AddWeightOnboarding,
  [OnboardingMobileScreens.FEATURES_CHILD_GROWTH_HEIGHT]: AddHeightOnboarding,
  [OnboardingMobileScreens.FEATURES_CHILD_GROWTH_CRANIAL]: AddCranialOnboarding,
  [OnboardingMobileScreens.ONBOARDING_START]: OnboardingIntroductionScreenUI,
  [OnboardingMobileScreens.ONBOARDING_INTRO_1]: IntroFormScreen1,
  [OnboardingMobileScreens.FORM_FAMILY_MEMBERS]: FormFamilyMembers,
  [OnboardingMobileScreens.ADD_KID_SCREEN]: AddKid,
}
