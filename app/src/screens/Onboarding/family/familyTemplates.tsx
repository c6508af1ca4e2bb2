/*
 * Builds the full-screen texts of the family steps on one shared template. `FamilyTemplate`
 * derives the translation keys from a group name and ties the footer and the phone's back button
 * to the same handler, and the exported screens add a cover, test IDs and, in places, another
 * footer. Callers own the navigation: the templates keep no state and only call the handlers they
 * are given.
 */
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { BackButton } from "@/design/bars/BackButton"
import { Stack } from "@/design/Stack"
import type { FamilyProgress } from "@/store/slices/formRunner"

import { ImageTemplate } from "../../Forms/ImageTemplate"
import { useOverrideBackButton } from "../../shared/backButton"
import { AnimatedCover } from "../AnimatedCover"

/**
 * Read from the component itself, so that extra props stay in step with what `ImageTemplate`
 * accepts.
 */
type TemplateProps = Parameters<typeof ImageTemplate>[0]

/**
 * The field is optional in the stored progress, and here the answer must be present.
 */
export type ChildCount = NonNullable<FamilyProgress["childCount"]>

/**
 * `onNext` and `onBackPress` only report the press. The caller decides which step follows.
 */
interface StepProps {
  onNext: () => void
  onBackPress: () => void
  /** The next step is loading. */
  isLoading?: boolean
}

/** A full screen with a text. The phone's back button does the same as "Back". */
const FamilyTemplate = ({
  group,
  onBackPress,
  isLoading = false,
  ...props
}: TemplateProps & { group: string; onBackPress?: () => void; isLoading?: boolean }) => {
  const { t } = useTranslation()
  // With the group "INTRODUCTION" the title's key becomes
  // "ON_BOARDING.FAMILY_CREATION.INTRODUCTION.TITLE".
  const texts = `ON_BOARDING.FAMILY_CREATION.${group}`
  // Returns true even while loading or without a handler, which by React Native's convention marks
  // the press as handled, so the default back action doesn't run.
  useOverrideBackButton(() => {
    if (!isLoading) onBackPress?.()
    return true
  })
  // The caller's props are spread last and replace the defaults above them. That also holds for a
  // prop passed as undefined: it removes the default instead of keeping it.
  return (
    <ImageTemplate
      resizeMode="cover"
      footerType="inline"
      title={t(`${texts}.TITLE`)}
      description={t(`${texts}.DESCRIPTION`)}
      CTALabel={t(`${texts}.CTA_LABEL`)}
      secondaryCTALabel={t("COMMON.BACK")}
      onSkip={onBackPress}
      isSubmitting={isLoading}
      {...props}
    />
  )
}

const featuresCover = <ImageTemplate.IconCover name="custom:onboarding_features" />

/**
 * Has no way back, so the phone's back button does nothing here.
 */
export const FamilyCreationIntroductionScreen = (props: Omit<StepProps, "onBackPress">) => (
  <FamilyTemplate
    group="INTRODUCTION"
    CoverComponent={<AnimatedCover name="family" />}
    {...props}
  />
)

/**
 * The answer selects both text and look. "many" reads its texts from
 * "CHILD_CREATION_INTRODUCTION.MANY" and gets the animated cover with the "buttons" footer, while
 * "none" gets the icon cover and the inline footer.
 */
export const ChildCreationIntroductionTemplate = ({
  childCount,
  ...props
}: StepProps & { childCount: ChildCount }) => {
  const hasChildren = childCount !== "none"
  return (
    <FamilyTemplate
      group={`CHILD_CREATION_INTRODUCTION.${childCount.toUpperCase()}`}
      CoverComponent={hasChildren ? <AnimatedCover name="children" /> : featuresCover}
      footerType={hasChildren ? "buttons" : "inline"}
      CTATestID="childCreationIntroductionCTA"
      {...props}
    />
  )
}

interface IntermediateTemplateProps extends StepProps {
  childCount: ChildCount
  /** The number of children saved so far, including this one. */
  declaredChildCount: number
  /**
   * Inserted into the description.
   */
  childName: string
  onFinish: () => void
}

/** Shown after each child: continue with the next one, or finish. */
export const IntermediateTemplate = ({
  childCount,
  declaredChildCount,
  childName,
  onNext,
  onFinish,
  onBackPress,
  isLoading,
}: IntermediateTemplateProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "ON_BOARDING.FAMILY_CREATION.CHILD_CREATION_INTERMEDIATE",
  })
  const { top } = useSafeAreaInsets()
  const isOnlyChild = childCount === "one"
  // "many" doesn't say how many, so from the second child on the list may be complete.
  const mayBeComplete = declaredChildCount > 1
  const finish = {
    onPress: onFinish,
    label: t(isOnlyChild ? "CTA_LABEL_ONE" : "CTA_LABEL_MANY_MANY"),
  }
  // The likelier action becomes the main button. For "many" with one child saved that is `onNext`,
  // with finishing as the second button; with two saved they swap places. For "one" it is
  // finishing, and the other button loses its label below.
  const [main, other] =
    isOnlyChild || mayBeComplete
      ? [finish, { onPress: onNext, label: t("SECONDARY_CTA_LABEL_MANY_MANY") }]
      : [
          { onPress: onNext, label: t("CTA_LABEL_MANY") },
          { onPress: onFinish, label: t("SECONDARY_CTA_LABEL_MANY") },
        ]
  // The footer's second button is taken by `other`, so going back needs a button of its own. It is
  // laid over the cover, 16 below the safe area: with an inset of 44 it sits at 60.
  return (
    <>
      <FamilyTemplate
        group="CHILD_CREATION_INTERMEDIATE"
        CoverComponent={<AnimatedCover name="childAdded" />}
        description={t("DESCRIPTION", { childName })}
        footerType="buttons"
        CTALabel={main.label}
        CTATestID="childCreationIntermediateCTA"
        onNext={main.onPress}
        secondaryCTALabel={isOnlyChild ? undefined : other.label}
        secondaryCTATestID="childCreationIntermediateSecondaryCTA"
        onSkip={other.onPress}
        onBackPress={onBackPress}
        isLoading={isLoading}
      />
      <Stack.Absolute top={top + 16} left={16}>
        <BackButton variant="secondary" disabled={isLoading} onPress={onBackPress} />
      </Stack.Absolute>
    </>
  )
}

export const PregnancyIntroductionTemplate = (props: StepProps) => (
  <FamilyTemplate
    group="PREGNANCY_INTRODUCTION_TEMPLATE"
    CoverComponent={<AnimatedCover name="pregnancy" />}
    CTATestID="pregnancyIntroductionTemplateCTA"
    {...props}
  />
)

export const PregnancyConclusionTemplate = (props: StepProps) => (
  <FamilyTemplate
    group="PREGNANCY_CONCLUSION_TEMPLATE"
    CoverComponent={<AnimatedCover name="pregnancyAdded" />}
    CTATestID="pregnancyConclusionTemplateCTA"
    {...props}
  />
)

export const FertilityIntroductionTemplate = (props: StepProps) => (
  <FamilyTemplate
    group="FERTILITY_INTRODUCTION_TEMPLATE"
    CoverComponent={<AnimatedCover name="cycle" />}
    CTATestID="fertilityIntroductionTemplateCTA"
    {...props}
  />
)

/**
 * Like the introduction it takes no `onBackPress`, because the set-up before it isn't reopened.
 */
export const FertilityConclusionTemplate = (props: Omit<StepProps, "onBackPress">) => (
  <FamilyTemplate
    group="FERTILITY_CONCLUSION_TEMPLATE"
    CoverComponent={<AnimatedCover name="cycleAdded" />}
    CTATestID="fertilityConclusionTemplateCTA"
    {...props}
  />
)

export const NoPersonaTemplate = (props: StepProps) => (
  <FamilyTemplate
    group="NO_PERSONA_TEMPLATE"
    CoverComponent={featuresCover}
    CTATestID="noPersonaTemplateCTA"
    {...props}
  />
)
