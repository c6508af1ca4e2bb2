/*
 * Shows one screen of the branch about a pregnancy or the wish for one, chosen by the step in
 * `way.progress`. The question's answer picks a path, and each path moves with `goOn` and
 * `goBack`, which store the new step and so make the switch render the next screen. The branch is
 * left through `onNext`, `onPrevious` or `onFinishOnboarding`, and those belong to the caller.
 */
import { useState } from "react"

import { isPregnancy } from "@/domain/user"
import {
  useIsUserMale,
  useSelectCurrentChildren,
  useSelectCurrentPregnancy,
} from "@/store/slices/user"

import { AddPregnancyForm, type AddPregnancyFormProps } from "../../Pregnancy/AddPregnancyForm"
import { useDisableBackButton } from "../../shared/backButton"
import { LoaderWithStatusComponent } from "../../shared/LoaderWithStatusComponent"
import type { CustomScreenProps } from "../customScreen"
import { FertilityOnboardingRunner } from "../featureScreens"
import {
  FertilityConclusionTemplate,
  FertilityIntroductionTemplate,
  NoPersonaTemplate,
  PregnancyConclusionTemplate,
  PregnancyIntroductionTemplate,
} from "./familyTemplates"
import { type Persona, PregnancyOrFertilityQuestionScreen } from "./questions"
import type { FamilySteps } from "./useFamilySteps"

/**
 * Both ways back are closed here, so the form is left by submitting it. The user can return to it
 * from the conclusion with nothing to change, which is why an untouched form may be saved too.
 */
const PregnancyForm = (props: Pick<AddPregnancyFormProps, "pregnancy" | "onSubmit">) => {
  useDisableBackButton()
  return <AddPregnancyForm {...props} originScreen="onboarding" hideBackButton canSaveIfNotDirty />
}

interface CreationFlowProps
  extends Pick<CustomScreenProps, "onNext" | "isLoading" | "onFinishOnboarding"> {
  way: FamilySteps
  onPrevious: () => void
}

/** Asks about a pregnancy or the wish for one. */
export const PregnancyOrFertilityCreationFlow = ({
  way: { progress, goOn, goBack },
  onNext,
  isLoading,
  onPrevious,
  onFinishOnboarding,
}: CreationFlowProps) => {
  const isMale = useIsUserMale()
  const hasChildren = !!useSelectCurrentChildren().length
  const pregnancy = useSelectCurrentPregnancy()
  const [isHandingOver, setIsHandingOver] = useState(false)

  /** For an answer that needs no details. If the next step fails, the question is shown again. */
  const handOver = async () => {
    setIsHandingOver(true)
    // After success the loader stays until the caller replaces this flow. `progress.step` was
    // never changed, so a falsy result brings back the question.
    if (!(await onNext())) setIsHandingOver(false)
  }

  // The user's situation matters as much as the answer. "fertility" from a male user and "none"
  // from a user with children need no further screen and are handed over at once, while "none"
  // without children leads to `noPersona`.
  const answer = (persona: Persona) => {
    if (persona === "pregnancy") goOn("pregnancyIntroduction")
    else if (persona === "fertility" && !isMale) goOn("cycleIntroduction")
    else if (persona === "none" && !hasChildren) goOn("noPersona")
    else void handOver()
  }

  const askAgain = () => goBack("persona")

  // Must stay below the hooks, since React needs the same hooks in each render.
  if (isHandingOver) return <LoaderWithStatusComponent />
  switch (progress.step) {
    case "noPersona":
      return (
        <NoPersonaTemplate
          onNext={onFinishOnboarding}
          onBackPress={askAgain}
          isLoading={isLoading}
        />
      )
    case "pregnancyIntroduction":
      return (
        <PregnancyIntroductionTemplate
          onNext={() => goOn("pregnancyForm")}
          onBackPress={askAgain}
        />
      )
    case "pregnancyForm":
      return (
        <PregnancyForm
          pregnancy={isPregnancy(pregnancy) ? pregnancy : undefined}
          onSubmit={() => goOn("pregnancyAdded")}
        />
      )
    case "pregnancyAdded":
      return (
        <PregnancyConclusionTemplate
          onNext={onNext}
          onBackPress={() => goBack("pregnancyForm")}
          isLoading={isLoading}
        />
      )
    case "cycleIntroduction":
      return (
        <FertilityIntroductionTemplate onNext={() => goOn("cycleSetUp")} onBackPress={askAgain} />
      )
    case "cycleSetUp":
      return (
        <FertilityOnboardingRunner
          origin="signup"
          onCancel={() => goBack("cycleIntroduction")}
          onFinish={() => goOn("cycleAdded")}
        />
      )
    // There is no way back from here into the finished set-up.
    case "cycleAdded":
      return <FertilityConclusionTemplate onNext={onNext} isLoading={isLoading} />
    // Covers "persona" and whatever other step has no case above.
    default:
      return <PregnancyOrFertilityQuestionScreen onAnswer={answer} onCancel={onPrevious} />
  }
}
