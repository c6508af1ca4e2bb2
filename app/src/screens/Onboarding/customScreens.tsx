/*
 * Maps the names that questionnaires use to the components that OnboardingCustomScreen renders.
 * The notification screens are derived from their ids, the others are listed by hand. Each
 * component gets the same props and reports through onNext that it is done.
 */
import type { ComponentType } from "react"

import { OnboardingMobileScreens } from "../Forms/formActions"
import { AddKidComponent } from "../Profile/AddKidComponent"
import {
  OnboardingContentChildIntro,
  OnboardingContentPregnancyIntro,
} from "./content/memberIntros"
import { OnboardingContentFertilityIntro } from "./content/OnboardingContentFertilityIntro"
import type { CustomScreenProps } from "./customScreen"
import { FormFamilyMembers } from "./FormFamilyMembers"
import { FamilyCreationScreen } from "./family/FamilyCreationScreen"
import { featureScreens } from "./featureScreens"
import { IntroFormScreen1 } from "./IntroFormScreen1"
import { NotificationPermissionComponent } from "./NotificationPermissionComponent"
import { OnboardingIntroductionScreenUI } from "./OnboardingIntroductionScreenUI"
import { OnboardingPersonalizationScreen } from "./personalization/OnboardingPersonalizationScreen"
import { once } from "./SkippedScreen"

const PITCHES = "optIn_"

/**
 * An id such as "optIn_ABC" gives the variant "ABC", which selects the texts and labels the
 * analytics. The components are made once, when the module loads: made during a render, they would
 * be new types each time and lose their state.
 */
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

/**
 * Saving and going back both lead on. Here onNext is the one from once, so the form is replaced by
 * SkippedScreen, which then runs the real next step.
 */
const AddKid = once(({ onNext }) => <AddKidComponent onKidSubmit={onNext} onBackPress={onNext} />)

/** The screens, by the names that questionnaires use. */
export const customScreens: Record<string, ComponentType<CustomScreenProps>> = {
  ...optIns,
  ...featureScreens,
  [OnboardingMobileScreens.FAMILY_CREATION]: FamilyCreationScreen,
  [OnboardingMobileScreens.FEATURES_CONTENT_FERTILITY]: OnboardingContentFertilityIntro,
  [OnboardingMobileScreens.FEATURES_CONTENT_PREGNANCY]: OnboardingContentPregnancyIntro,
  [OnboardingMobileScreens.FEATURES_CONTENT_CHILD]: OnboardingContentChildIntro,
  [OnboardingMobileScreens.ONBOARDING_START]: OnboardingIntroductionScreenUI,
  [OnboardingMobileScreens.ONBOARDING_INTRO_1]: IntroFormScreen1,
  [OnboardingMobileScreens.PERSONALIZATION]: OnboardingPersonalizationScreen,
  [OnboardingMobileScreens.FORM_FAMILY_MEMBERS]: FormFamilyMembers,
  [OnboardingMobileScreens.ADD_KID_SCREEN]: AddKid,
}
