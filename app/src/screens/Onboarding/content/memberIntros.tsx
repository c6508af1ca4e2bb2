/*
 * Gives ContentIntro the icon, title and target screen for a pregnancy or a young child. Each
 * title is built from a number in the user's data, and onNext and isLoading are passed through
 * unchanged.
 */
import { useTranslation } from "react-i18next"

import { ONBOARDING_STACK } from "@/navigation/routes"
import { useSelectCurrentPregnancy } from "@/store/slices/user"

import { ContentIntro, type ContentIntroProps } from "./ContentIntro"
import { useYoungestChildMonth } from "./useYoungestChildMonth"

const TITLES = "END_ONBOARDING_ADDED_VALUE_ACTION.INTRO.TITLE"

/** Introduces the text about the week of the pregnancy. */
export const OnboardingContentPregnancyIntro = (props: ContentIntroProps) => {
  const { t } = useTranslation()
  // Without a known week the title is formed with 0.
  const { amenorrheaWeeks: count = 0 } = useSelectCurrentPregnancy()
  return (
    <ContentIntro
      {...props}
      icon="custom:onboarding_content_pregnancy"
      title={t(`${TITLES}.PREGNANT`, { count })}
      screen={ONBOARDING_STACK.END_ONBOARDING_PREGNANCY_WEEK_CONTENT_SCREEN}
    />
  )
}

/** Introduces the text about the youngest child's month. */
export const OnboardingContentChildIntro = (props: ContentIntroProps) => {
  const { t } = useTranslation()
  // Used as an i18next context, not as a count: an age of 5.8 months becomes "5" and looks for a
  // title of its own for that month.
  const months = useYoungestChildMonth()
  return (
    <ContentIntro
      {...props}
      icon="custom:onboarding_content_child"
      title={t(`${TITLES}.CHILD_UNDER_TWO`, { context: String(months) })}
      screen={ONBOARDING_STACK.END_ONBOARDING_CHILD_MONTH_CONTENT_SCREEN}
    />
  )
}
