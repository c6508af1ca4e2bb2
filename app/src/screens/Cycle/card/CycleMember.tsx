import { useEffect } from "react"

import { useCycleDataList } from "@/api/cycleData"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { homeCycleActions } from "@/store/slices/homeCycle"

import { useMainFertilityCardVisible } from "../cycleState"

/** Tells the home whether the cycle is a member of the family. */
const CycleMember = () => {
  const dispatch = useAppDispatch()
  const known = useAppSelector(({ homeCycle }) => homeCycle.isMember)
  const isMember = useMainFertilityCardVisible()
  const { isSuccess, failureCount } = useCyclePreferences()
  const isReadingCycles = useCycleDataList({ enabled: false }).isLoading
  const isRead = isSuccess && !isReadingCycles
  // A failure changes nothing that was known before.
  const isUnreadable = known === undefined && failureCount > 0
  useEffect(() => {
    if (isRead || isUnreadable) dispatch(homeCycleActions.setIsMember(isMember))
  }, [isRead, isUnreadable, isMember, dispatch])
  return null
}

export default CycleMember
