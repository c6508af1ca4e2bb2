/*
 * Offers prediction and observation as two cards and recommends one of them from the earlier
 * answer about the cycle length. A press passes the mode as the answer's key and keeps both cards
 * in their loading state until the returned promise settles. For the mode question that promise
 * covers the save of the preferences.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { Card } from "@/design/Card"
import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { Text } from "@/design/Text"
import { CyclePreferencesMode } from "@/domain/cycle"

import type { StepActions } from "../../shared/steps/stepForm"
import { IRREGULAR, STEP } from "./cycleInput"

interface ModeChoiceButtonUIProps {
  title: string
  description: string
  recommended: boolean
  isLoading: boolean
  onPress: () => void
  testID: string
}

/**
 * The tag overlaps the corner of the card, so it ignores pointer events; otherwise a press on it
 * wouldn't reach the card.
 */
const ModeChoiceButtonUI = ({
  title,
  description,
  recommended,
  isLoading,
  onPress,
  testID,
}: ModeChoiceButtonUIProps) => {
  const { t } = useTranslation()
  return (
    <Stack>
      <Card
        padding={12}
        gap={4}
        color={isLoading ? "subtle" : "primary"}
        disabled={isLoading}
        onPress={onPress}
        testID={testID}
      >
        <Stack.Row align="center" gap={8}>
          {isLoading && <Loader size="xs" />}
          <Text font="h4">{title}</Text>
        </Stack.Row>
        <Text font="bodySm">{description}</Text>
      </Card>
      {recommended && (
        <Stack.Absolute top={-8} right={-8} style={{ pointerEvents: "none" }}>
          <Tag label={t("FERTILITY.ON_BOARDING.STEP_4.RECOMMENDED")} />
        </Stack.Absolute>
      )}
    </Stack>
  )
}

/** Asks whether the user wants predictions, and waits until the answer is saved. */
export const ModeChoice = ({ onAnswerPress, previousAnswers }: StepActions) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.ON_BOARDING.STEP_4" })
  const [isLoading, setIsLoading] = useState(false)
  // Only the key `IRREGULAR` turns the recommendation to observation. A key such as "28", or no
  // answer at all, recommends prediction.
  const isRegular = previousAnswers[STEP.CYCLE]?.key !== IRREGULAR

  const answer = async (value: string, key: CyclePreferencesMode) => {
    // Both cards read this one flag, so the other mode can't be chosen while the first is being
    // saved.
    setIsLoading(true)
    await onAnswerPress({ value, key })
    // Needed for when the question stays on the page, such as after a failed save: the cards can
    // then be pressed again.
    setIsLoading(false)
  }
  const prediction = t("PREVISION_MODE")
  const observation = t("OBSERVATION_MODE")
  // For irregular cycles the prediction title gets an asterisk, which points to the note below the
  // cards. The mode can still be chosen.
  return (
    <Stack gap={24}>
      <ModeChoiceButtonUI
        title={isRegular ? prediction : `${prediction}*`}
        description={t("PREVISION_MODE_DETAIL")}
        recommended={isRegular}
        isLoading={isLoading}
        onPress={() => void answer(prediction, CyclePreferencesMode.PREDICTION)}
        testID="previsionModeCTA"
      />
      <ModeChoiceButtonUI
        title={observation}
        description={t("OBSERVATION_MODE_DETAIL")}
        recommended={!isRegular}
        isLoading={isLoading}
        onPress={() => void answer(observation, CyclePreferencesMode.MANUAL)}
        testID="observationModeCTA"
      />
      {!isRegular && (
        <Text font="bodySm" color="secondary">
          {t("UNRECOMMENDED_PREVISION_DETAIL")}
        </Text>
      )}
    </Stack>
  )
}
