import { useEffect } from "react"

import { useCyclePreferences } from "@/api/cyclePreferences"

import { useMainFertilityCardVisible } from "../cycleState"

/** Tells the home whether the cycle is a member of the family. */
const CycleMember = ({ onChange }: { onChange: (isMember: boolean) => void }) => {
  const isMember = useMainFertilityCardVisible()
  const { isLoading, failureCount } = useCyclePreferences()
  const isKnown = !isLoading || failureCount > 0
  useEffect(() => {
    if (isKnown) onChange(isMember)
  }, [isKnown, isMember, onChange])
  return null
}

export default CycleMember
