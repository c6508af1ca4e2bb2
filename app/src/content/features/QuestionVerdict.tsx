/*
 * Names the possible verdicts and gives each a ready element to show, three icons and one short
 * text.
 */
import { useTranslation } from "react-i18next"

import { Icon } from "@/design/Icon/Icon"
import { Text } from "@/design/Text"

/** What the answer to a pregnancy question comes down to. */
export const PregnancyQuestionOutputs = {
  UP_TO_YOU: "upToYou",
  WARNING: "warning",
  DANGEROUS: "dangerous",
  OK: "ok",
} as const
/**
 * Derived from the values above, so a verdict added there fails to compile until it has a badge
 * below.
 */
export type PregnancyQuestionOutput =
  (typeof PregnancyQuestionOutputs)[keyof typeof PregnancyQuestionOutputs]

/**
 * A component because the badges are created once, on import, while the translation needs a hook
 * and so has to wait for rendering.
 */
const UpToYou = () => {
  const { t } = useTranslation()
  return (
    <Text font="bodyXs" align="center" color="secondary">
      {t("FAQ_PREGNANCY.UP_TO_YOU")}
    </Text>
  )
}

/** The badge of each verdict. */
export const PREGNANCY_QUESTION_TYPE_TO_ICON = {
  upToYou: <UpToYou />,
  warning: <Icon name="custom:WarningIcon" size={30} color="accentPrimary" accent="mandarin" />,
  dangerous: <Icon name="close" size={30} color="danger" />,
  ok: <Icon name="thumb_up" size={30} color="accentPrimary" accent="sea" />,
} satisfies Record<PregnancyQuestionOutput, unknown>
