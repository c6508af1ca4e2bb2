import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { getDayText } from "@/domain/dates"

import type { ItemKind } from "../items/itemKinds"

interface DayActionsProps {
  kind: ItemKind
  day: string
  /** Whether anything has been ticked for the day. */
  hasItems: boolean
  onEdit: () => void
  onAddAppointment: () => void
}

/** What can be added to a day: in the future only appointments. */
export const DayActions = ({ kind, day, hasItems, onEdit, onAddAppointment }: DayActionsProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: `${kind.calendar}.DAY_DETAIL.TRACKING`,
  })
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
