import { useState } from "react"

import { ConfirmDateAlert } from "./ConfirmDateAlert"

const HOUR = 3_600_000

/**
 * Checks the date of an entry before it is saved: asks the user if it lies in the future, and
 * refuses it if it is too far ahead. Call `checkDate` instead of `save`, and render the alert.
 */
export const useFutureDateCheck = (save: () => void, hoursAhead = 12) => {
  const [doubtfulDate, setDoubtfulDate] = useState<Date>()
  const forget = () => setDoubtfulDate(undefined)
  return {
    checkDate: (date: Date) => {
      if (date.getTime() > Date.now()) setDoubtfulDate(date)
      else save()
    },
    futureDateAlert: (
      <ConfirmDateAlert
        isVisible={!!doubtfulDate}
        hideAcceptButton={Number(doubtfulDate) > Date.now() + hoursAhead * HOUR}
        onAcceptPress={() => {
          forget()
          save()
        }}
        onDeclinePress={forget}
      />
    ),
  }
}
