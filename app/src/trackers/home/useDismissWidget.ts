import { useCallback } from "react"

import { logDismissWidget } from "@/analytics/trackerEvents"
import { useAppDispatch } from "@/store/hooks"
import {
  dismissedWidgetCreators,
  isWidgetChildId,
  type WidgetChildId,
} from "@/store/slices/dismissedWidget"

export const useDismissWidget = ({
  widget,
  childId,
}: {
  widget: string
  childId?: WidgetChildId
}) => {
  const dispatch = useAppDispatch()
  return useCallback(() => {
    void logDismissWidget({ widget })
    dispatch(
      isWidgetChildId(childId)
        ? dismissedWidgetCreators.dismissWidgetChild({ childId, widget })
        : dismissedWidgetCreators.dismissWidgetUser(widget),
    )
  }, [dispatch, widget, childId])
}
