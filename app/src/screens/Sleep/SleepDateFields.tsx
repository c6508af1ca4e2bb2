/*
 * Shows two date pickers for one sleep and passes each choice on in milliseconds. It holds no
 * state: the parent owns both times and has to hand the new ones back as props. Moving the start
 * doesn't move the end here, so the parent must keep the two in order.
 */
import type { ComponentProps } from "react"
import { useTranslation } from "react-i18next"

import type { Kid } from "@/domain/user"
import { EntryDatePicker } from "@/trackers/entry/EntryDatePicker"

import type { SleepTimes } from "./sleepRules"

/**
 * endField is spread last over the end's picker, so it can replace any prop set there, even value
 * or onChange.
 */
interface SleepDateFieldsProps extends SleepTimes {
  child: Kid
  onStartChange: (time: number) => void
  onEndChange: (time: number) => void
  /** Additional props for the fields of the end. */
  endField?: Partial<ComponentProps<typeof EntryDatePicker>>
}

/** The fields for a sleep's start and end. */
export const SleepDateFields = ({
  child,
  start,
  end,
  onStartChange,
  onEndChange,
  endField,
}: SleepDateFieldsProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.SLEEP.TIMER" })
  return (
    <>
      <EntryDatePicker
        child={child}
        isNew
        dateLabel={t("START")}
        value={new Date(start)}
        onChange={date => onStartChange(date.getTime())}
      />
      <EntryDatePicker
        child={child}
        isNew
        dateLabel={t("END")}
        minimumDate={new Date(start)}
        value={new Date(end)}
        onChange={date => onEndChange(date.getTime())}
        {...endField}
      />
    </>
  )
}
