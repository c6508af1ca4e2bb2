import { useEffect, useRef } from "react"

import { useFormDetails } from "@/api/forms"
import { useScreenFocus } from "@/api/http/screenFocus"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useHasOnboardedTool } from "@/store/slices/hasOnboardedTool"
import { remoteConfig } from "@/store/slices/remoteConfig"
import { useIsAfterLoss } from "@/store/slices/user"
import { openTool } from "@/trackers/openTool"

const TOOL = "user-calendar"
/** The calendar is drawn first: its introduction is no reason to wait for it. */
const DELAY = 500

/**
 * Leads to the questions that come before the first use of the calendar, once. When they can't be
 * read the calendar is there all the same, and they wait for the next time.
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
