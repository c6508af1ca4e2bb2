/*
 * Turns the `output` of a question into an icon with a label for screen readers. `isVerdict`
 * stands before both lookups, so neither the icon nor the translation key is ever taken from an
 * unknown string.
 */
import { useTranslation } from "react-i18next"

import {
  PREGNANCY_QUESTION_TYPE_TO_ICON,
  type PregnancyQuestionOutput,
} from "@/content/features/QuestionVerdict"
import { Stack } from "@/design/Stack"

/**
 * `Object.hasOwn` ignores inherited names: "toString" is no verdict, although `in` would accept
 * it.
 */
export const isVerdict = (output: string): output is PregnancyQuestionOutput =>
  Object.hasOwn(PREGNANCY_QUESTION_TYPE_TO_ICON, output)

/** The badge of a verdict; nothing for an unknown one. */
export const Verdict = ({ output }: { output: string }) => {
  const { t } = useTranslation()
  if (!isVerdict(output)) return null
  return (
    <Stack
      accessible
      role="img"
      aria-label={t(`FAQ_PREGNANCY.VERDICT.${output}`)}
      minWidth={40}
      align="center"
    >
      {PREGNANCY_QUESTION_TYPE_TO_ICON[output]}
    </Stack>
  )
}
