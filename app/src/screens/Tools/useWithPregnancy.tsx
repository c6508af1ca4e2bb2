import { useState } from "react"

import { useCheckIfPregnant } from "@/api/content/categories"
import type { Tool } from "@/navigation/toolRegistry"
import { useAppSelector } from "@/store/hooks"
import { useIsAfterLoss } from "@/store/slices/user"

import { NoPregnancyModal } from "./NoPregnancyModal"

/**
 * Opens what needs a pregnancy. Who has none is offered to add one, or to go on with the last, in
 * the alert that comes along. After a loss nobody is asked.
 */
export const useWithPregnancy = (tool: Tool, open: () => void) => {
  const isPregnant = useCheckIfPregnant()
  const hasPrevious = useAppSelector(({ user }) => !!user.data.previousPregnancy)
  const isAfterLoss = useIsAfterLoss()
  const [isMissing, setIsMissing] = useState(false)
  return {
    openWithPregnancy: () => (isPregnant || isAfterLoss ? open() : setIsMissing(true)),
    noPregnancyAlert: (
      <NoPregnancyModal
        tool={isMissing ? tool : undefined}
        close={() => setIsMissing(false)}
        previousPregnancy={hasPrevious}
        onPressSecondary={hasPrevious ? open : undefined}
      />
    ),
  }
}
