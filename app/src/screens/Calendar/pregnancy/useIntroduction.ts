import { useEffect, useRef } from "react"

import { JOURNALING_STACK } from "@/navigation/routes"
import { hasScreen } from "@/navigation/screenRegistry"
import { useHasOnboardedTool } from "@/store/slices/hasOnboardedTool"
import { remoteConfig } from "@/store/slices/remoteConfig"
import { openTool } from "@/trackers/openTool"

const TOOL = "user-calendar"
/** The calendar is drawn first: its introduction is no reason to wait for it. */
const DELAY = 500

/** Leads to the questions that come before the first use of the calendar, once. */
export const useIntroduction = () => {
  const isDone = useHasOnboardedTool(TOOL)
  const slug = remoteConfig().getValue("pregnancyCalendarIntroForm").asString()
  const hasOpened = useRef(false)
  useEffect(() => {
    if (isDone || !slug || hasOpened.current || !hasScreen(JOURNALING_STACK.TOOL_ONBOARDING)) return
    const timer = setTimeout(() => {
      hasOpened.current = true
      openTool(JOURNALING_STACK.TOOL_ONBOARDING, { tool: TOOL, slug })
    }, DELAY)
    return () => clearTimeout(timer)
  }, [isDone, slug])
}
