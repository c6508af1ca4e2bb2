/*
 * Connects the one contraction chronometer in the store, which belongs to no child, to
 * useChronometer and adds the handlers that play, pause and reset it.
 */
import { useCallback } from "react"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { contractionTimerCreators } from "@/store/slices/contractionTimer"

import { useChronometer } from "./useChronometer"

const { play, pause, reset, setNow } = contractionTimerCreators

export const useContractionTimer = () => {
  const dispatch = useAppDispatch()
  // Kept stable, as a new function would restart the interval in useChronometer.
  const tick = useCallback(() => dispatch(setNow()), [dispatch])
  const chronometer = useChronometer(
    useAppSelector(state => state.contractionTimer),
    tick,
  )
  const { isRunning } = chronometer
  return {
    ...chronometer,
    handlePlayPause: useCallback(
      () => dispatch(isRunning ? pause() : play()),
      [dispatch, isRunning],
    ),
    handleReset: useCallback(() => dispatch(reset()), [dispatch]),
  }
}
