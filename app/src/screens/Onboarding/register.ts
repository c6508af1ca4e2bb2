import { ONBOARDING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"

registerScreens({
  [ONBOARDING_STACK.SUCCESS_REGISTER]: () => import("./OnboardingStartDirectionScreen"),
  [ONBOARDING_STACK.ONBOARDING_FORM_RUNNER]: () => import("./OnboardingFormRunner"),
  [ONBOARDING_STACK.ONBOARDING_CUSTOM_SCREEN]: () => import("./OnboardingCustomScreen"),
})
