/*
 * Puts the question about the cycle length on the page, with three ways to answer it. The main
 * button confirms the wheel's number, while the other two say that the length is irregular or
 * unknown. All of them end in `onAnswerPress`, so the step itself keeps nothing but the wheel's
 * current number.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { CYCLE_DURATION_DEFAULT, cycleDurationOptions } from "@/domain/cycle"
import { WheelPicker } from "@/trackers/entry/WheelPicker/WheelPicker"

import { CancelButton } from "../../shared/steps/CancelButton"
import type { StepActions } from "../../shared/steps/stepForm"
import { IRREGULAR, UNKNOWN } from "./cycleInput"

/** Asks how long the user's cycles usually are. */
export const CycleDurationStep = ({ onAnswerPress }: StepActions) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY" })
  // Starts where the wheel starts, so an untouched wheel can be confirmed as it is shown.
  const [days, setDays] = useState(CYCLE_DURATION_DEFAULT)
  // The label is just the readable value. Later code compares the key, as `ModeChoice` does with
  // `IRREGULAR`, so the key must not depend on the language.
  const renderOther = (key: string, label: string) => (
    <CancelButton
      cancelLabel={label}
      cancelValue={{ value: label, key }}
      onAnswerPress={onAnswerPress}
    />
  )
  return (
    <Stack.Scroll
      grow
      gap={16}
      align="center"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ flexGrow: 1 }}
    >
      <WheelPicker
        values={cycleDurationOptions}
        defaultValue={CYCLE_DURATION_DEFAULT}
        onChange={setDays}
        unit={t("SETTINGS.CYCLE.DAYS")}
      />
      {renderOther(IRREGULAR, t("ON_BOARDING.STEP_3.IRREGULAR"))}
      <Text font="bodySm" color="secondary">
        {t("ON_BOARDING.STEP_3.IRREGULAR_INFO")}
      </Text>
      <Stack gap={8} alignSelf="stretch" marginTop="auto" paddingBottom={24}>
        <Button
          size="lg"
          alignSelf="stretch"
          testID="nextButton"
          label={t("ON_BOARDING.STEP_3.CONTINUE")}
          onPress={() => void onAnswerPress({ value: String(days), key: String(days) })}
        />
        {renderOther(UNKNOWN, t("ON_BOARDING.STEP_3.DONT_KNOW"))}
      </Stack>
    </Stack.Scroll>
  )
}
