import { useTranslation } from "react-i18next"

import type { ChildCount } from "./familyTemplates"
import { OneChoiceQuestion } from "./OneChoiceQuestion"

const CHILD_COUNTS: ChildCount[] = ["one", "many", "none"]

export const ChildCountQuestionScreen = ({
  onAnswer,
}: {
  onAnswer: (childCount: ChildCount) => void
}) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "ON_BOARDING.FAMILY_CREATION.CHILD_COUNT_QUESTION",
  })
  return (
    <OneChoiceQuestion
      slug="child-count-question"
      name={t("NAME")}
      title={t("TITLE")}
      options={CHILD_COUNTS.map(key => ({
        key,
        value: t(key.toUpperCase()),
        description: t(`${key.toUpperCase()}_DESCRIPTION`),
      }))}
      onAnswer={onAnswer}
    />
  )
}

/** For what the user needs the app, besides her children. */
export type Persona = "pregnancy" | "fertility" | "none"

const PERSONAS: [Persona, text: string][] = [
  ["pregnancy", "PREGNANT"],
  ["fertility", "TRYING_TO_CONCEIVE"],
  ["none", "NOT_INTERESTED"],
]

export const PregnancyOrFertilityQuestionScreen = ({
  onAnswer,
  onCancel,
}: {
  onAnswer: (persona: Persona) => void
  onCancel: () => void
}) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "ON_BOARDING.FAMILY_CREATION.PREGNANCY_OR_FERTILITY_QUESTION",
  })
  return (
    <OneChoiceQuestion
      slug="pregnancy-or-fertility-question"
      name={t("NAME")}
      title={t("TITLE")}
      description={t("DESCRIPTION")}
      label={t("CTA_LABEL")}
      options={PERSONAS.map(([key, text]) => ({
        key,
        value: t(`CHOICES.${text}`),
        description: t(`CHOICES_DESCRIPTION.${text}`),
      }))}
      onAnswer={onAnswer}
      onCancel={onCancel}
    />
  )
}
