/*
 * Leads the user through three sections, one after the other. Each counts to 50 %, asks its
 * question and, after either answer, counts to 100 %, upon which the next one appears.
 * `useSections` holds the state for all of them, and a section only reports that an answer was
 * pressed. After the third, the social proof at the bottom gives way to the button that calls
 * `onNext`.
 */
import { useEffect, useState } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Button } from "@/design/Button"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { useDisableBackButton } from "../../shared/backButton"
import {
  PersonalizationProgressSection,
  type SectionStatus,
} from "./PersonalizationProgressSection"
import { ANIMATION_MS } from "./progress"

/** The groups of texts, in their order. */
const SECTIONS = ["A", "B", "C"]
/**
 * These only serve as React keys, as the stars are all alike.
 */
const STARS = ["1", "2", "3", "4", "5"]

const PersonalizationSocialProof = () => {
  const { t } = useTranslation("translation", {
    keyPrefix: "ON_BOARDING.PERSONALIZATION.SOCIAL_PROOF",
  })
  return (
    <Stack align="center" gap={4}>
      <Stack.Row gap={4} justify="center" aria-hidden>
        {STARS.map(star => (
          <Icon key={star} name="star_fill" size={24} color="accentPrimary" accent="mandarin" />
        ))}
      </Stack.Row>
      <Text font="bodyXlBold" color="accentPrimary" accent="lilac">
        {t("HIGHLIGHT")}
      </Text>
      <Text font="bodyMdBold">{t("LABEL")}</Text>
    </Stack>
  )
}

/** Marks a section as done a moment after its question was answered. */
const useSections = () => {
  // Also the index of the section in progress: with 1, section A is done and B is running.
  const [completed, setCompleted] = useState(0)
  // Set only between an answer and the end of its section.
  const [answered, setAnswered] = useState<number>()

  useEffect(() => {
    // Compared with undefined because 0, the first section, is a valid index.
    if (answered === undefined) return
    // Waits as long as the bar takes from 50 to 100 %, so that the next section appears when the
    // bar is full.
    const timer = setTimeout(() => {
      setCompleted(answered + 1)
      setAnswered(undefined)
    }, ANIMATION_MS)
    // Also runs on unmount, so the timer can't fire after the screen is gone.
    return () => clearTimeout(timer)
  }, [answered])

  // With `completed` at 1, index 0 is "completed", and index 1 is "active" until its answer makes
  // it "completing".
  const getStatus = (index: number): SectionStatus => {
    if (index < completed) return "completed"
    return index === answered ? "completing" : "active"
  }
  // Further presses during the wait change nothing: the first index is kept and the timer runs on.
  return { completed, getStatus, answer: () => setAnswered(current => current ?? completed) }
}

interface OnboardingPersonalizationProps {
  onNext: () => void
  /**
   * Only affects the final button.
   */
  isLoading?: boolean
}

/**
 * Shows how the app adapts to the user, with some questions in between. The answers aren't stored.
 */
export const OnboardingPersonalizationScreen = ({
  onNext,
  isLoading = false,
}: OnboardingPersonalizationProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "ON_BOARDING.PERSONALIZATION" })
  const { top, bottom } = useSafeAreaInsets()
  const { completed, getStatus, answer } = useSections()
  useDisableBackButton()

  // The slice holds the finished sections and the one in progress. Once all three are finished it
  // asks for four, which simply gives the three.
  return (
    <Stack grow paddingTop={top} paddingBottom={bottom}>
      <Stack.Scroll showsVerticalScrollIndicator={false} gap={24} padding={24}>
        <Text font="h1" align="center" role="heading">
          {t("TITLE_PRIMARY")}{" "}
          <Text font="h1" color="accentPrimary" accent="lilac">
            {t("TITLE_ACCENT")}
          </Text>
        </Text>
        {SECTIONS.slice(0, completed + 1).map((section, index) => (
          <PersonalizationProgressSection
            key={section}
            section={section}
            status={getStatus(index)}
            onAnswerPress={answer}
          />
        ))}
      </Stack.Scroll>
      <Stack padding={24}>
        {completed < SECTIONS.length ? (
          <PersonalizationSocialProof />
        ) : (
          <Button
            size="lg"
            alignSelf="stretch"
            label={t("CTA")}
            isLoading={isLoading}
            onPress={onNext}
          />
        )}
      </Stack>
    </Stack>
  )
}
