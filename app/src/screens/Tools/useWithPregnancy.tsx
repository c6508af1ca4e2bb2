import { useState } from "react"

import { useCheckIfPregnant } from "@/api/content/categories"
import type { Tool } from "@/navigation/toolRegistry"
import { useAppSelector } from "@/store/hooks"

import { NoPregnancyModal } from "./NoPregnancyModal"

/**
 * Opens something that needs a pregnancy. Users without one are invited to add it, or to continue
 * with the last, by the alert that is returned.
 */
export const useWithPregnancy = (tool: Tool, open: () => void) => {
  const isPregnant = useCheckIfPregnant()
  const hasPrevious = useAppSelector(({ user }) => !!user.data.previousPregnancy)
  const [isMissing, setIsMissing] = useState(false)
  return {
    openWithPregnancy: () => (isPregnant ? open() : setIsMissing(true)),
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
