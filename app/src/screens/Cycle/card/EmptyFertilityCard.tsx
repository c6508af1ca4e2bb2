/*
 * Draws the card shown in place of the cycle's values, in one of three variants.
 * EmptyFertilityCard picks the variant, and all of them share the layout of EmptyCardUI, adding
 * their own texts, buttons and the page that a press on the card opens. Disabling reaches the
 * buttons only.
 */
import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { useAnswerNewCycleSinceStale } from "@/store/slices/newCycleSinceStaleAnswer"

import { FamilyCardUI } from "../../shared/FamilyCardUI"
import { openAddCycle, openFertility, openOnboarding } from "../navigation"

interface EmptyCardUIProps {
  title: string
  description: string
  onCardPress: () => void
  children?: ReactNode
}

/**
 * The children come last, below the description, and hold the buttons of a variant.
 */
const EmptyCardUI = ({ title, description, onCardPress, children }: EmptyCardUIProps) => (
  <FamilyCardUI align="center" onPress={onCardPress}>
    <Text font="h2" align="center">
      {title}
    </Text>
    <Pictogram name="FertilityCalendar" size={96} />
    <Text align="center">{description}</Text>
    {children}
  </FamilyCardUI>
)

/** Where the card without data leads, instead of to the page of the cycle. */
export interface SeeMore {
  /**
   * Without a text the button takes the translated one, and without a handler it opens the page of
   * the cycle.
   */
  seeMoreText?: string
  onSeeMorePress?: () => void
}

interface EmptyFertilityCardProps extends SeeMore {
  variant: "noData" | "unOnboarded" | "stale"
  /** Of the buttons; the card itself can always be pressed. */
  disabled?: boolean
}

/**
 * The handler given from outside replaces only that of the button; a press on the card around it
 * still opens the page of the cycle.
 */
const NoDataEmptyFertilityCardUI = ({
  seeMoreText,
  onSeeMorePress = openFertility,
  disabled,
}: Omit<EmptyFertilityCardProps, "variant">) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "HOME.HEADER.FAMILY_CARDS.FERTILITY.EMPTY.NO_DATA",
  })
  return (
    <EmptyCardUI title={t("TITLE")} description={t("DESCRIPTION")} onCardPress={openFertility}>
      <Button
        variant="accent"
        label={seeMoreText ?? t("CTA")}
        rightIcon={{ name: "add" }}
        onPress={onSeeMorePress}
        disabled={disabled}
      />
    </EmptyCardUI>
  )
}

/**
 * The card and its button both lead to the onboarding, so while the button is disabled the card
 * still gets there.
 */
const UnBoardedEmptyFertilityCardUI = ({ disabled }: { disabled?: boolean }) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "HOME.HEADER.FAMILY_CARDS.FERTILITY.EMPTY.UNBOARDED",
  })
  return (
    <EmptyCardUI title={t("TITLE")} description={t("DESCRIPTION")} onCardPress={openOnboarding}>
      <Button
        variant="accent"
        label={t("START_TRACKING")}
        rightIcon={{ name: "chevron_right" }}
        onPress={openOnboarding}
        disabled={disabled}
      />
    </EmptyCardUI>
  )
}

/** Answers whether there was a period that was never entered. */
export const StaleAnswers = ({ disabled }: { disabled?: boolean }) => {
  const { t } = useTranslation("translation", { keyPrefix: "COMMON" })
  // The hook gives back the function that records the "no". A "yes" records nothing here and goes
  // straight to adding a cycle.
  const answerNo = useAnswerNewCycleSinceStale()
  return (
    <Stack.Row gap={8} justify="center">
      <Button variant="accent" label={t("YES")} onPress={openAddCycle} disabled={disabled} />
      <Button variant="accent" label={t("NO")} onPress={answerNo} disabled={disabled} />
    </Stack.Row>
  )
}

/**
 * The prefix ends one level higher than in the other variants, because the title and the question
 * lie in different branches below it.
 */
const StaleCycleFertilityCardUI = ({ disabled }: { disabled?: boolean }) => {
  const { t } = useTranslation("translation", { keyPrefix: "HOME.HEADER.FAMILY_CARDS.FERTILITY" })
  return (
    <EmptyCardUI title={t("TITLE")} description={t("STALE.QUESTION")} onCardPress={openFertility}>
      <StaleAnswers disabled={disabled} />
    </EmptyCardUI>
  )
}

/** The card of a cycle that nothing can be told about yet, or any more. */
export const EmptyFertilityCard = ({ variant, ...props }: EmptyFertilityCardProps) => {
  // Only "noData" gets the text and handler of SeeMore; the other two variants take nothing but
  // disabled, so passing them more has no effect.
  switch (variant) {
    case "noData":
      return <NoDataEmptyFertilityCardUI {...props} />
    case "unOnboarded":
      return <UnBoardedEmptyFertilityCardUI disabled={props.disabled} />
    case "stale":
      return <StaleCycleFertilityCardUI disabled={props.disabled} />
    // The three cases cover the type; a value from outside it draws nothing.
    default:
      return null
  }
}
