/*
 * Gathers timers and events of the splash into marks that only ever turn from false to true, and
 * derives from them what is shown. Time bounds stand in for events that come late or not at all.
 */
import { useEffect, useMemo, useState } from "react"

import { useDebouncedCallback } from "@/platform/device/clock"

/** In ms, counted from the mount of the splash. */
const TIMES = {
  canMount: 300,
  earlyBound: 4100 / 3,
  animationBound: 5000 / 3,
  overlayBound: 7500,
}
const RENDER_REST = 300

const NOTHING_YET = {
  canMount: false,
  earlyBound: false,
  animationBound: false,
  overlayBound: false,
  isFirstRendered: false,
  isPictureReady: false,
  isAnimationDone: false,
  isFadedOut: false,
  isRootReady: false,
  isRendered: false,
}

type Mark = keyof typeof NOTHING_YET

interface UpdateState {
  isLoading: boolean
  isCheckingForUpdate: boolean
}

/** Decides when the app is mounted behind the splash, and when the splash moves and goes. */
export const useSplashTimeline = ({ isLoading, isCheckingForUpdate }: UpdateState) => {
  const [marks, setMarks] = useState(NOTHING_YET)
  const onRender = useDebouncedCallback(
    () => setMarks(before => ({ ...before, isRendered: true })),
    RENDER_REST,
  )
  // The object must stay the same between renders, since the effect below depends on it and would
  // otherwise start its timers anew.
  const events = useMemo(() => {
    // Updates from the previous marks, so that two marks reached in the same batch don't undo each
    // other.
    const reach = (mark: Mark) => () => setMarks(before => ({ ...before, [mark]: true }))
    return {
      reach,
      onReady: reach("isRootReady"),
      onFirstRender: reach("isFirstRendered"),
      onImageReady: reach("isPictureReady"),
      onAnimationDone: reach("isAnimationDone"),
      onFadedOut: reach("isFadedOut"),
    }
  }, [])

  useEffect(() => {
    const timers = Object.entries(TIMES).map(([mark, time]) =>
      setTimeout(events.reach(mark as keyof typeof TIMES), time),
    )
    return () => timers.forEach(clearTimeout)
  }, [events])

  const isOverlayShown = !marks.overlayBound && !marks.isFadedOut
  // The root mounts after 300 ms at the earliest. If the update check ends at 800 ms it mounts
  // then; if the check goes on, at about 1367 ms.
  return {
    state: {
      ...marks,
      isOverlayShown,
      isSplashVisible:
        isLoading || !marks.isAnimationDone || !marks.isRendered || !marks.isFirstRendered,
      canStartAnimation: marks.animationBound || marks.isFirstRendered,
      isRootMounted:
        marks.canMount && (marks.earlyBound || !isCheckingForUpdate || !isOverlayShown),
    },
    events: { ...events, onRender },
  }
}
