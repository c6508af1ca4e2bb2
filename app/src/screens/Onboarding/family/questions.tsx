/*
 * Asks the two single-choice questions of the family steps and passes the chosen key to the
 * caller. Each screen turns a fixed list of keys into translated options for `ChoiceQuestions`,
 * then reads the answer back under the question's own ID. Only the second question can be
 * cancelled.
 */
import { useTranslation } from "react-i18next"

import { useDisableBackButton } from "../../shared/backButton"
import { ChoiceQuestions } from "../ChoiceQuestions"
import type { ChildCount } from "./familyTemplates"

/**
 * Sets the order on the screen. The upper-cased key also finds the texts: "one" reads "ONE" and
 * "ONE_DESCRIPTION".
 */
const CHILD_COUNTS: ChildCount[] = ["one", "many", "none"]
/**
 * Serves as slug, as question ID and as the key of the answer, so these must stay equal.
 */
const CHILD_COUNT = "child-count-question"

export const ChildCountQuestionScreen = ({
  onAnswer,
}: {
  onAnswer: (childCount: ChildCount) => void
}) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "ON_BOARDING.FAMILY_CREATION.CHILD_COUNT_QUESTION",
  })
  useDisableBackButton()
  const options = CHILD_COUNTS.map(key => ({
    key,
    value: t(key.toUpperCase()),
    description: t(`${key.toUpperCase()}_DESCRIPTION`),
  }))
  return (
    <ChoiceQuestions
      slug={CHILD_COUNT}
      name={t("NAME")}
      questions={[{ id: CHILD_COUNT, title: t("TITLE"), label: "OK", options }]}
      onEnd={answers => onAnswer(answers[CHILD_COUNT] as ChildCount)}
    />
  )
}

/** The user's reason for using the app, besides her children. */
export type Persona = "pregnancy" | "fertility" | "none"

/**
 * The key is what the caller receives, the text only names the translations: "pregnancy" is shown
 * with "CHOICES.PREGNANT".
 */
const PERSONAS: [Persona, text: string][] = [
  ["pregnancy", "PREGNANT"],
  ["fertility", "TRYING_TO_CONCEIVE"],
  ["none", "NOT_INTERESTED"],
]
const PERSONA = "pregnancy-or-fertility-question"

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
  const options = PERSONAS.map(([key, text]) => ({
    key,
    value: t(`CHOICES.${text}`),
    description: t(`CHOICES_DESCRIPTION.${text}`),
  }))
  const [title, description, label] = [t("TITLE"), t("DESCRIPTION"), t("CTA_LABEL")]
  return (
    <ChoiceQuestions
      slug={PERSONA}
      name={t("NAME")}
      questions={[{ id: PERSONA, title, description, label, options }]}
      onEnd={answers => onAnswer(answers[PERSONA] as Persona)}
      onCancel={onCancel}
    />
  )
}
