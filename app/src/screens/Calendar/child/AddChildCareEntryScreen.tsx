import { useTranslation } from "react-i18next"

import { useScreenParams } from "@/navigation/useScreenParams"
import { createChildScreen, type ScreenChild } from "@/trackers/child/createChildScreen"
import { ChildSelector } from "@/trackers/home/WeekCalendar/ChildSelector"

import { DayEditor } from "../items/DayEditor"
import { CARE_DIARY } from "../items/diaryKinds"

const AddChildCareEntry = ({ child, childList, selectChild }: ScreenChild) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "CHILD_CALENDAR.ADD_ENTRY.CHILD_SELECTOR",
  })
  const { day } = useScreenParams<{ day: string }>()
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

export default createChildScreen("calendar", AddChildCareEntry, { isOneForAll: true })
