/*
 * Connects the two stored chronometers of a child, one per breast, to the screens. Each side's
 * record lies in the store under the child's id and the side; useSide has useChronometer tick it,
 * and useBreastfeedTimer joins both sides into one object. The hook for play and pause works
 * without ticking, so it can also be used by itself.
 */
import { useCallback } from "react"

import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks"
import {
  type BreastSide,
  breastfeedTimerCreators,
  selectHasCurrentBreastfeed,
} from "@/store/slices/breastfeedTimers"

import { useChronometer } from "./useChronometer"

const { play, pause, reset, setNow, settle } = breastfeedTimerCreators

/**
 * Selects a boolean, so the component renders again when running starts or stops, not with every
 * tick.
 */
export const useIsRunningBreastfeed = (childId: number) =>
  useAppSelector(({ breastfeedTimers: { [childId]: sides } }) =>
    Boolean(sides?.left?.isRunning || sides?.right?.isRunning),
  )

export const useHasCurrentBreastfeed = (childId: number) =>
  useAppSelector(state => selectHasCurrentBreastfeed(state, childId))

/**
 * Starts or pauses a breast's chronometer. Only one runs at a time, so starting one pauses the
 * other.
 */
export const useHandlePlayPauseBreastfeed = (childId: number) => {
  const store = useAppStore()
  return useCallback(
    (pressedSide?: BreastSide) => {
      // Read at the press instead of through a selector, so the callback stays the same while the
      // chronometers tick.
      const sides = store.getState().breastfeedTimers[childId]
      const runningSide = (["left", "right"] as const).find(side => sides?.[side]?.isRunning)
      // With left running, no argument gives left, which is paused and not played again; "right"
      // pauses left, then plays right. With none running, no argument plays left.
      const side = pressedSide ?? runningSide ?? "left"
      if (runningSide) store.dispatch(pause({ childId, side: runningSide }))
      if (side !== runningSide) store.dispatch(play({ childId, side }))
    },
    [store, childId],
  )
}

const useSide = (childId: number, side: BreastSide) => {
  const dispatch = useAppDispatch()
  const record = useAppSelector(state => state.breastfeedTimers[childId]?.[side])
  // Must stay the same between renders: useChronometer's effect depends on it and ticks at once,
  // so a new function each time would tick, render and tick again without end.
  const tick = useCallback(() => dispatch(setNow({ childId, side })), [dispatch, childId, side])
  return {
    ...useChronometer(record, tick),
    firstStartDate: record?.firstStartDate,
    // Hands over the record as this render saw it, not as the store holds it at the call. Does
    // nothing for a side without a record.
    handleSaved: () => record && void dispatch(settle({ childId, side, saved: record })),
  }
}

export const useBreastfeedTimer = (childId: number) => {
  const dispatch = useAppDispatch()
  const left = useSide(childId, "left")
  const right = useSide(childId, "right")
  // A side without a date drops out, and ISO texts sort by time: with 08:10 on the left and 08:02
  // on the right, 08:02 comes first.
  const [firstStart] = [left, right].flatMap(side => side.firstStartDate ?? []).sort()
  return {
    hasStarted: !!firstStart,
    firstStartDate: firstStart ?? new Date().toISOString(),
    startTimestamp: { left: left.startTimestamp, right: right.startTimestamp },
    seconds: { left: left.seconds, right: right.seconds },
    hasValue: left.seconds > 0 || right.seconds > 0,
    isRunning: { left: left.isRunning, right: right.isRunning },
    handlePlayPause: useHandlePlayPauseBreastfeed(childId),
    handleReset: useCallback(
      (side: BreastSide) => dispatch(reset({ childId, side })),
      [dispatch, childId],
    ),
    /** Once the time of now is saved. */
    handleSaved: () => {
      left.handleSaved()
      right.handleSaved()
    },
  }
}
