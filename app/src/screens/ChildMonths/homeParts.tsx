/*
 * Draws up to two buttons for a child: one opens the monthly text at the child's present age, the
 * other its calendar. The age is worked out from the birthday at each render, and it decides both
 * whether the first button appears and which month it opens.
 */
import { useTranslation } from "react-i18next"

import { logViewChildEvolution } from "@/analytics/contentEvents"
import { Button } from "@/design/Button"
import { Stack } from "@/design/Stack"
import { getAgeInMonths } from "@/domain/dates"
import type { Kid } from "@/domain/user"
import { CHILD_PROGRESSION_MONTH_BOUNDS, getTargetMonth } from "@/navigation/childProgression"
import { navigate } from "@/navigation/navigate"
import { HOME_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"

import { goToChildCalendarScreen } from "../Calendar/openCalendar"

/** The home's links for a child: the text about its age, and its calendar. */
export const ChildActions = ({ child }: { child: Kid }) => {
  const { t } = useTranslation("translation", { keyPrefix: "HOME.HEADER.FAMILY_CARDS.KID.CTA" })
  // Counts completed months only: an age of 7.9 gives 7, so the text for month 8 is not opened
  // early.
  const months = Math.floor(getAgeInMonths(child.birthDay))
  const openMonths = () => {
    void logViewChildEvolution()
    navigate(NAVIGATOR_NAMES.HOME_NAVIGATOR, {
      screen: HOME_STACK.CHILD_PROGRESSION_SCREEN,
      params: { targetMonth: getTargetMonth(months) },
    })
  }
  // A child exactly at the maximum month still gets both buttons; one month later only the
  // calendar is left.
  return (
    <Stack.Row justify="center" gap={8} wrap>
      {months <= CHILD_PROGRESSION_MONTH_BOUNDS.max && (
        <Button
          variant="accent"
          label={t("INFO")}
          leftIcon={{ name: "info" }}
          onPress={openMonths}
        />
      )}
      <Button
        variant="accent"
        label={t("CALENDAR")}
        leftIcon={{ name: "calendar_month" }}
        onPress={() => goToChildCalendarScreen(child.id)}
      />
    </Stack.Row>
  )
}
