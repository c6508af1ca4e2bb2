import { useEffect } from "react"

import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { lastContractionCreators } from "@/store/slices/lastContraction"

const CHECK_INTERVAL = 60_000

/** Returns the contraction session that is still open, and closes it when its time is over. */
export const useValidateLastContraction = () => {
  const dispatch = useAppDispatch()
  useEffect(() => {
    const check = () => dispatch(lastContractionCreators.checkSession())
    check()
    const timer = setInterval(check, CHECK_INTERVAL)
    return () => clearInterval(timer)
  }, [dispatch])
  return useAppSelector(state => state.lastContraction.contractionSession)
}
