import { useEffect, useState } from "react"

import { useLostNetwork } from "@/api/http/useLostNetwork"
import { Loaded } from "@/design/Loaded"

import { FamilyCardUI } from "../shared/FamilyCardUI"

/** In ms: what takes longer doesn't come. */
const PATIENCE = 8000

/** The family's card until it is known what to show in it; without a network it says so. */
export const UnknownFamily = () => {
  const lostNetwork = useLostNetwork()
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(setIsLate, PATIENCE, true)
    return () => clearTimeout(timer)
  }, [])
  const reading = {
    isLoading: true,
    isLoadingError: isLate,
    failureReason: lostNetwork ?? null,
    refetch: () => {},
  }
  return <FamilyCardUI>{(lostNetwork || isLate) && <Loaded reading={reading} />}</FamilyCardUI>
}
