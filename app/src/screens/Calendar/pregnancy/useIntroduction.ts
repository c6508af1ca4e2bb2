import { useEffect, useRef } from "react"

import { useFormDetails } from "@/api/forms"
import { useScreenFocus } from "@/api/http/screenFocus"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useHasOnboardedTool } from "@/store/slices/hasOnboardedTool"
import { remoteConfig } from "@/store/slices/remoteConfig"
import { useIsAfterLoss } from "@/store/slices/user"
import { openTool } from "@/trackers/openTool"

const TOOL = "user-calendar"
/** In ms. Lets the calendar render first. */
const DELAY = 500

/**
 * Opens the questions before the first use of the calendar. If they can't be loaded, the calendar
 * works without them, and they are asked next time.
 */
export const useIntroduction = () => {
  const isAfterLoss = useIsAfterLoss()
  const hasOnboarded = useHasOnboardedTool(TOOL)
  const isDone = hasOnboarded || isAfterLoss
  const slug = remoteConfig().getValue("pregnancyCalendarIntroForm").asString()
  const form = useFormDetails(slug, { enabled: !isDone && !!slug })
  const isMissing = !!form.failureReason
  const isFocused = useScreenFocus()
  const isOver = useRef(false)
  useEffect(() => {
    isOver.current ||= isMissing
    if (isDone || isOver.current || !form.isSuccess || !isFocused) return
    const timer = setTimeout(() => {
      isOver.current = true
      openTool(JOURNALING_STACK.TOOL_ONBOARDING, { tool: TOOL, slug })
    }, DELAY)
    return () => clearTimeout(timer)
  }, [isDone, isMissing, form.isSuccess, isFocused, slug])
}
