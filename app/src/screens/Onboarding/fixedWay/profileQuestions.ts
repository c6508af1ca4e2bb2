/*
 * Builds the four profile questions with translated titles and options. Each option joins a key,
 * looked up by name in the answer tables, with the text for that name. The first two questions
 * keep a fixed order of options, while the other two are shuffled on each call, so a caller that
 * needs a stable order has to keep the result.
 */
import type { TFunction } from "i18next"

import {
  ANSWER_PAID_ORIGIN,
  ANSWERS_MARITAL_STATUS,
  ANSWERS_SEX,
  ANSWERS_SOURCE,
} from "../../Forms/profileAnswers"
import type { ChoiceQuestion } from "../ChoiceQuestions"

const TEXTS = "ON_BOARDING.INTRO_FORM.SCREEN2"
/**
 * Answers that get shuffled need both names: one that is missing there would still be listed, with
 * an empty key.
 */
const LAST = ["OTHER", "UNKNOWN"]

/** Shuffles a list, with all orders equally likely. */
const shuffle = <Item>(items: Item[]) => {
  // A copy, because `splice` removes what it draws and the caller's list must stay whole.
  const rest = [...items]
  // Each round draws one of the items left: with three items the index is 0 to 2, then 0 or 1,
  // then 0. `flatMap` unwraps the one-item arrays that `splice` returns.
  return items.flatMap(() => rest.splice(Math.floor(Math.random() * rest.length), 1))
}

/**
 * Only the names whose text key differs; `getPairs` uses the others as they are.
 */
const SOURCE_TEXTS: Record<string, string> = {
  STORE_DISCOVERY: "STORE",
  FAMILY_AND_FRIENDS: "FAMILY",
}

const getPairs = (t: TFunction, step: string, answers: Record<string, string>, names: string[]) =>
  names.map(name => ({
    key: answers[name] ?? "",
    value: t(`${TEXTS}.${step}.CHOICES.${SOURCE_TEXTS[name] ?? name}`),
  }))

/** Shuffles the answers, so that none has an advantage. "Other" and the like stay last. */
const getShuffledPairs = (t: TFunction, step: string, answers: Record<string, string>) => {
  const names = Object.keys(answers).filter(name => !LAST.includes(name))
  return getPairs(t, step, answers, [...shuffle(names), ...LAST])
}

export const getFirstStepPairs = (t: TFunction) =>
  getPairs(t, "STEP1", ANSWERS_SEX, ["MASCULINE", "FEMININE", "UNKNOWN"])
export const getSecondStepPairs = (t: TFunction) =>
  getPairs(t, "STEP2", ANSWERS_MARITAL_STATUS, ["COUPLE", "ALONE", "UNKNOWN"])
export const getThirdStepPairs = (t: TFunction) => getShuffledPairs(t, "STEP3", ANSWERS_SOURCE)
export const getThirdStepPairsAlt = (t: TFunction) =>
  getShuffledPairs(t, "STEP_3_ALT", ANSWER_PAID_ORIGIN)

/** The questions, by the profile fields that store the answers. */
export const getProfileQuestions = (t: TFunction): ChoiceQuestion[] => [
  {
    id: "sex",
    title: t(`${TEXTS}.STEP1.TITLE`),
    description: t(`${TEXTS}.STEP1.DESCRIPTION`),
    options: getFirstStepPairs(t),
  },
  {
    id: "maritalStatus",
    title: t(`${TEXTS}.STEP2.TITLE`),
    description: t(`${TEXTS}.STEP2.DESCRIPTION`),
    options: getSecondStepPairs(t),
  },
  { id: "source", title: t(`${TEXTS}.STEP3.TITLE`), options: getThirdStepPairs(t) },
  {
    id: "paid",
    title: t(`${TEXTS}.STEP_3_ALT.TITLE`),
    options: getThirdStepPairsAlt(t),
    condition: { source: "answer", key: "source", op: "eq", value: ANSWERS_SOURCE.PAID },
  },
]
