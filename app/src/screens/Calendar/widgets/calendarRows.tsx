/*
 * Shows each calendar as a row with a picture, a name and a description, whose press opens that
 * calendar. The child's row is built on the variant that handles a missing child, the pregnancy's
 * on the plain one.
 */
import { useTranslation } from "react-i18next"

import type { AccentName } from "@/design/tokens"
import { MODAL_ORIGIN } from "@/trackers/child/NoChildModal"

import { WidgetRow, WidgetRowWithNoChild } from "../../Tools/WidgetRow"
import { goToChildCalendarScreen, goToPregnancyCalendarScreen } from "../openCalendar"

interface RowProps {
  accent?: AccentName
  /** Called before the calendar opens. */
  onPress?: () => void
}

/** The calendars as lines in a list of tools. */
export const ChildCalendarWidgetRow = ({
  accent,
  onPress,
  childId,
}: RowProps & { childId?: number }) => {
  const { t } = useTranslation("translation", { keyPrefix: "CHILD_CALENDAR" })
  return (
    <WidgetRowWithNoChild
      accent={accent}
      picto="Calendar"
      label={t("NAME")}
      description={t("DESCRIPTION")}
      origin={MODAL_ORIGIN.CALENDAR}
      onPress={() => {
        // The order matters to callers: their handler runs before the navigation starts.
        onPress?.()
        // childId may be undefined here and is passed on as it is.
        goToChildCalendarScreen(childId)
      }}
    />
  )
}

export const PregnancyCalendarWidgetRow = ({ accent, onPress }: RowProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "PREGNANCY_CALENDAR" })
  return (
    <WidgetRow
      accent={accent}
      picto="Calendar"
      label={t("NAME")}
      description={t("DESCRIPTION")}
      onPress={() => {
        // Called first, as in the child's row.
        onPress?.()
        goToPregnancyCalendarScreen()
      }}
    />
  )
}
