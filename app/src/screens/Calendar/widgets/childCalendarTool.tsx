/*
 * Builds the tool card of the child's calendar from the shared lists. Its data is the days tracked
 * by each journal, which ChildCalendarWidget turns into names for the selected day.
 */
import { useMemo } from "react"

import type { ToolLists } from "@/api/homeTools"
import { getDayText } from "@/domain/dates"
import { getJournals } from "@/navigation/toolRegistry"

import { createToolCard } from "../../Tools/toolCard"
import { ChildCalendarWidget } from "./ChildCalendarWidget"

/** For each tool the days with entries of the child. */
const getTrackedDays = (lists: ToolLists) =>
  getJournals().map(({ tool }) => ({
    name: tool.name,
    days: (tool.getDates?.(lists) ?? []).map(date => getDayText(date)),
  }))

/**
 * Derived from the function, so the card's props follow its result.
 */
export type TrackedDays = ReturnType<typeof getTrackedDays>

export const childCalendarCard = createToolCard({
  useData: ({ child, lists }) => {
    // Computed again only when lists is a new object, as it walks through the entries of every
    // journal.
    const trackedDays = useMemo(() => getTrackedDays(lists), [lists])
    // Every child has a calendar.
    return child && trackedDays
  },
  Card: ChildCalendarWidget,
})
