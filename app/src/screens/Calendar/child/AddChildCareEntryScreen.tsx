/*
 * Lets a parent edit the care diary of a day for one child, with a selector to switch to another.
 * `createChildScreen` supplies the child, the list and the switch, and `DayEditor` does the
 * editing.
 */
import { useTranslation } from "react-i18next"

import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { createChildScreen, type ScreenChild } from "@/trackers/child/createChildScreen"
import { ChildSelector } from "@/trackers/home/WeekCalendar/ChildSelector"

import { DayEditor } from "../items/DayEditor"
import { CARE_DIARY } from "../items/diaryKinds"
import { CHILD_CALENDAR_TOOL } from "../register"

const AddChildCareEntry = ({ child, childList, selectChild }: ScreenChild) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "CHILD_CALENDAR.ADD_ENTRY.CHILD_SELECTOR",
  })
  // The day detail passes a day, but the add sheet of the calendar opens this screen with just a
  // child, so `day` can be undefined.
  const { day } = useScreenParams(JOURNALING_STACK.ADD_CHILD_CARE_ENTRY_SCREEN)
  return (
    <DayEditor
      diary={CARE_DIARY}
      day={day}
      child={child}
      childSelector={
        <ChildSelector
          selectedChild={child}
          childList={childList}
          onPress={selectChild}
          title={t("TITLE")}
          ctaLabel={t("CTA")}
        />
      }
    />
  )
}

export default createChildScreen(CHILD_CALENDAR_TOOL, AddChildCareEntry, { isOneForAll: true })
