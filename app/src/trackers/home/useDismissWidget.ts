import { useCallback } from "react"

import { logDismissWidget } from "@/analytics/trackerEvents"
import { useAppDispatch } from "@/store/hooks"
import {
  dismissedWidgetCreators,
  isWidgetChildId,
  type WidgetChildId,
} from "@/store/slices/dismissedWidget"

interface Dismissal {
  widget: string
  /** Set for widgets that each child has. */
  childId?: WidgetChildId
}

/** Returns a function that removes a widget for good. */
export const useDismissWidget = () => {
  const dispatch = useAppDispatch()
  return useCallback(
    ({ widget, childId }: Dismissal) => {
      void logDismissWidget({ widget })
      dispatch(
        isWidgetChildId(childId)
          ? dismissedWidgetCreators.dismissWidgetChild({ childId, widget })
          : dismissedWidgetCreators.dismissWidgetUser(widget),
      )
    },
    [dispatch],
  )
}
