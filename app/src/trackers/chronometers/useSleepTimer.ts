/*
 * Connects each child's sleep chronometer in the store to the screens. useSleepTimer ticks and
 * reads the child's record through useChronometer, while the smaller hooks only look at the store
 * and start no interval.
 */
import { useCallback } from "react"

import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { selectHasCurrentSleep, sleepTimerCreators } from "@/store/slices/sleepTimers"

import { useChronometer } from "./useChronometer"

const { play, pause, reset, setNow, settle } = sleepTimerCreators

export const useIsRunningSleep = (childId: number) =>
  useAppSelector(state => !!state.sleepTimers[childId]?.isRunning)

export const useHasCurrentSleep = (childId: number) =>
  useAppSelector(state => selectHasCurrentSleep(state, childId))

export const useHandlePlayPauseSleep = (childId: number) => {
  const dispatch = useAppDispatch()
  // Subscribes to the boolean alone, so the handler changes when running starts or stops and not
  // with the ticks.
  const isRunning = useIsRunningSleep(childId)
  return useCallback(
    () => dispatch(isRunning ? pause({ childId }) : play({ childId })),
    [dispatch, childId, isRunning],
  )
}

export const useSleepTimer = (childId: number) => {
  const dispatch = useAppDispatch()
  // Undefined while the child has no record; hasStarted is then false and the first start falls
  // back to the time of the render.
  const record = useAppSelector(state => state.sleepTimers[childId])
  const tick = useCallback(() => dispatch(setNow({ childId })), [dispatch, childId])
  return {
    ...useChronometer(record, tick),
    hasStarted: !!record,
    firstStartDate: record?.firstStartDate ?? new Date().toISOString(),
    handlePlayPause: useHandlePlayPauseSleep(childId),
    handleReset: useCallback(() => dispatch(reset({ childId })), [dispatch, childId]),
    /** Once the time of now is saved. */
    handleSaved: () => record && void dispatch(settle({ childId, saved: record })),
  }
}
