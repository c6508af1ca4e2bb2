import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { getDayText } from "@/domain/dates"

interface DayActionsProps {
  day: string
  /** Whether anything has been ticked for the day. */
  hasItems: boolean
  onEdit: () => void
  onAddAppointment: () => void
}

/** The buttons that add something to a day. In the future only appointments can be added. */
export const DayActions = ({ day, hasItems, onEdit, onAddAppointment }: DayActionsProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "CHILD_CALENDAR.DAY_DETAIL.TRACKING" })
  const isFuture = day > getDayText()
  return (
    <>
      {!isFuture && (
        <Button
          size="lg"
          alignSelf="stretch"
          label={t(hasItems ? "EDIT" : "ADD")}
          onPress={onEdit}
        />
      )}
      <Button
        {...(isFuture ? { size: "lg", alignSelf: "stretch" } : { variant: "ghost" })}
        label={t("ADD_APPOINTMENT")}
        onPress={onAddAppointment}
      />
    </>
  )
}
