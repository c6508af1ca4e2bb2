/*
 * Asks who belongs to the family, one step at a time, after offering a received invitation. The
 * steps and their data come from useFamilySteps; this component picks the screen for the current
 * one and decides where the children part leads. It goes either to the questions about a pregnancy
 * or a wish for a child, or straight on through onNext. An invitation opens on top, and its
 * outcome is passed along as form actions.
 */
import { TransitionManager } from "@qel/questionnaire"
import { useEffect, useRef } from "react"
import { StyleSheet } from "react-native"

import { useReceivedFamilyInvite } from "@/api/family"
import { useScreenFocus } from "@/api/http/screenFocus"
import { navigate } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, SETTINGS_STACK } from "@/navigation/routes"
import type { FormAction } from "@/store/slices/formRunner"
import { useSelectYoungestChildAgeMonths } from "@/store/slices/user"

import { FormActions, OnboardingMobileScreens } from "../../Forms/formActions"
import { LoaderWithStatusComponent } from "../../shared/LoaderWithStatusComponent"
import { type CustomScreenProps, END_ONBOARDING_ACTIONS } from "../customScreen"
import { ChildCreationFlow } from "./ChildCreationFlow"
import { FamilyCreationIntroductionScreen } from "./familyTemplates"
import { PregnancyOrFertilityCreationFlow } from "./PregnancyOrFertilityCreationFlow"
import { ChildCountQuestionScreen } from "./questions"
import { useFamilySteps } from "./useFamilySteps"

/** With a child younger than this, the user isn't asked about expecting another. */
const NEWBORN_MONTHS = 4

/**
 * Declining leads back to this screen and then to the actions that were due anyway. The redirected
 * flag keeps the invitation from opening again.
 */
const getDeclineActions = (nextActions: FormAction[]): FormAction[] => [
  {
    action: FormActions.NEXT_SCREEN,
    arguments: { screenName: OnboardingMobileScreens.FAMILY_CREATION, redirected: true },
  },
  ...nextActions,
]

/** Opens an invitation to a family first, once. */
const useInvitation = ({
  nextActions,
  redirected,
}: Pick<CustomScreenProps, "nextActions" | "redirected">) => {
  const { data: invitation, isPending, failureCount } = useReceivedFamilyInvite()
  const isFocused = useScreenFocus()
  // Holds the id of the last invitation opened, so regaining the focus doesn't open the same one
  // again, while one with another id still opens.
  const offered = useRef<unknown>(undefined)

  useEffect(() => {
    // Without the focus another screen is in front. The effect runs again when the focus returns,
    // so the invitation is only delayed.
    if (!invitation || redirected || !isFocused || offered.current === invitation.id) return
    offered.current = invitation.id
    navigate(NAVIGATOR_NAMES.SETTINGS_NAVIGATOR, {
      screen: SETTINGS_STACK.FAMILY_ACCOUNT_ALLOW_SCREEN,
      params: {
        linkedAccount: invitation,
        from: "onboarding-v3",
        successActions: END_ONBOARDING_ACTIONS,
        declineActions: getDeclineActions(nextActions),
      },
    })
  }, [invitation, redirected, isFocused, nextActions])

  // Doesn't wait if the service fails. A later invitation is still shown.
  return { isWaiting: isPending && !failureCount }
}

/** Asks about the user's children, a pregnancy, or the wish for a child. */
export const FamilyCreationScreen = ({
  onNext,
  isLoading,
  onFinishOnboarding,
  nextActions,
  redirected,
}: CustomScreenProps) => {
  const { isWaiting } = useInvitation({ nextActions, redirected })
  const youngestAge = useSelectYoungestChildAgeMonths()
  const way = useFamilySteps()
  const { progress, exitDirection, goOn, goBack } = way
  const { step } = progress

  // Has to stay below the hooks, which must run in the same order at each render.
  if (isWaiting) return <LoaderWithStatusComponent />

  const finishChildren = () => {
    // No child, or a youngest child of 4 months or more, leads to the persona questions. At 3
    // months they are left out and the next step opens.
    if (youngestAge === undefined || youngestAge >= NEWBORN_MONTHS) goOn("persona")
    else void onNext()
  }

  const getScreen = () => {
    if (step === "introduction")
      return <FamilyCreationIntroductionScreen onNext={() => goOn("childCount")} />
    // A new answer starts the children over: the count returns to 0 and the last child is
    // forgotten, so the form doesn't open with an earlier one.
    if (step === "childCount")
      return (
        <ChildCountQuestionScreen
          onAnswer={childCount =>
            goOn("childIntroduction", {
              childCount,
              declaredChildCount: 0,
              lastChildId: undefined,
            })
          }
        />
      )
    // These three steps share one flow, which tells them apart by itself. Any step not named here
    // or above falls through to the pregnancy and fertility questions.
    if (step === "childIntroduction" || step === "childForm" || step === "childAdded")
      return (
        <ChildCreationFlow
          way={way}
          isLoading={isLoading}
          onChildCreationFinished={finishChildren}
        />
      )
    return (
      <PregnancyOrFertilityCreationFlow
        way={way}
        isLoading={isLoading}
        onNext={onNext}
        // A child that was added is there to be corrected, not to be added again.
        onPrevious={() => goBack(progress.lastChildId ? "childAdded" : "childIntroduction")}
        onFinishOnboarding={onFinishOnboarding}
      />
    )
  }

  // The key makes React mount the content anew at each step, so no state inside a screen carries
  // over to the next. What has to last belongs in progress.
  return (
    <TransitionManager key={step} exitDirection={exitDirection} style={styles.step}>
      {getScreen()}
    </TransitionManager>
  )
}

const styles = StyleSheet.create({ step: { flex: 1 } })
