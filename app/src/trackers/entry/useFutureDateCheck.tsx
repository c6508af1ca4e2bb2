import { useState } from "react"

import { ConfirmDateAlert } from "./ConfirmDateAlert"

const HOUR = 3_600_000

/**
 * Before an entry is saved: asks when its date lies in the future, and refuses one too far ahead.
 * The screen calls `checkDate` in place of `save`, and shows the alert.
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
