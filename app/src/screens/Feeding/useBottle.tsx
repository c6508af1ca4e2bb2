import { useState } from "react"

import type { Bottle } from "@/api/childFeeding"

import { getQuantityError, type QuantityError } from "./bottle"
import { ErrorBabyBottleQuantityModal } from "./feedAlerts"

type BottleValues = Pick<Bottle, "bottleMilliliter" | "motherMilk">

/** The content of a bottle that is being entered. */
export const useBottle = (initial: BottleValues) => {
  const [volume, onVolumeChange] = useState(String(initial.bottleMilliliter))
  const [motherMilk, onMilkChange] = useState(initial.motherMilk)
  const [quantityError, setQuantityError] = useState<QuantityError>()
  return {
    fields: { volume, onVolumeChange, isBreastMilk: motherMilk, onMilkChange },
    values: { bottleMilliliter: Math.round(Number(volume)), motherMilk },
    /** Returns whether the volume is plausible, and shows an alert if it isn't. */
    isPlausible: () => {
      const error = getQuantityError(Number(volume))
      setQuantityError(error)
      return !error
    },
    quantityAlert: (
      <ErrorBabyBottleQuantityModal
        reason={quantityError}
        onClose={() => setQuantityError(undefined)}
      />
    ),
  }
}
