import { useState } from "react"

import { useCheckIfPregnant } from "@/api/content/categories"
import { useAppSelector } from "@/store/hooks"

import { NoPregnancyModal, type PregnancyModalOrigin } from "./NoPregnancyModal"

/**
 * Opens what needs a pregnancy. Who has none is offered to add one, or to go on with the last, in
 * the alert that comes along.
 */
export const useWithPregnancy = (origin: PregnancyModalOrigin, open: () => void) => {
  const isPregnant = useCheckIfPregnant()
  const hasPrevious = useAppSelector(({ user }) => !!user.data.previousPregnancy)
  const [isMissing, setIsMissing] = useState(false)
  return {
    openWithPregnancy: () => (isPregnant ? open() : setIsMissing(true)),
    noPregnancyAlert: (
      <NoPregnancyModal
        origin={isMissing ? origin : undefined}
        close={() => setIsMissing(false)}
        previousPregnancy={hasPrevious}
        onPressSecondary={hasPrevious ? open : undefined}
      />
    ),
  }
}
