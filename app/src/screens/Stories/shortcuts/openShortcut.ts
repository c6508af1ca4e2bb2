/*
 * Opens the screen that belongs to a chosen tool. The type of the section selects a table, the key
 * of the tool selects an entry in it, and the entry holds the arguments for `openTool`. Pregnancy
 * and child tables are built for each call, as their parameters depend on the section's target.
 */
import { logSelectShortcut } from "@/analytics/contentEvents"
import type { Kid, Pregnancy } from "@/domain/user"
import { JOURNALING_STACK } from "@/navigation/routes"
import { openTool } from "@/trackers/openTool"

import { DISPLAYED_CHART, type DisplayedChart } from "../../Growth/growthKinds"
import { type ToolInstance, ToolSuggestion } from "../../shared/ToolSuggestion"
import type { ShortcutSection } from "./shortcutSections"

/**
 * The whole argument list of `openTool`, so that an entry can be spread into the call and is
 * checked against its signature.
 */
type Call = Parameters<typeof openTool>

/**
 * Keys must equal what `ToolSuggestion.makeKey` returns for a tool. The `undefined` in the type
 * makes callers handle a key without an entry.
 */
const FERTILITY: Record<string, Call | undefined> = {
  "user-fertility-cycle": [JOURNALING_STACK.ADD_CYCLE_SCREEN],
  "user-fertility-symptoms": [JOURNALING_STACK.ADD_SYMPTOM_SCREEN, {}],
  "user-fertility-onboarding": [
    JOURNALING_STACK.FERTILITY_ONBOARDING_SCREEN,
    { origin: "default" },
  ],
}

/**
 * Tabs count from 0 and months from 1: month 5 opens tab 4. A missing month or 0 is passed on as
 * it is, so the index doesn't become -1.
 */
const getPregnancyCall = (key: string, { currentMonth }: Pregnancy) => {
  const calls: Record<string, Call | undefined> = {
    "user-calendar-symptoms": [JOURNALING_STACK.ADD_PREGNANCY_SYMPTOM_SCREEN, {}],
    "user-calendar-appointments": [
      JOURNALING_STACK.APPOINTMENT_FORM_SCREEN,
      { userAppointmentOnly: true },
    ],
    "user-weight-default": [JOURNALING_STACK.MY_WEIGHT_REDIRECTION_SCREEN],
    "user-belly-images-default": [
      JOURNALING_STACK.BELLY_SCREEN,
      { initialTabIndex: currentMonth && currentMonth - 1 },
    ],
  }
  return calls[key]
}

const getChildCall = (key: string, child: Kid) => {
  const childId = child.id
  // The three growth tools share one screen and differ in the chart. It takes the whole child,
  // while several other screens take just the id.
  const toGrowth = (target: DisplayedChart): Call => [
    JOURNALING_STACK.CHILD_GROWTH_REDIRECTION_SCREEN,
    { target, selectedChild: child },
  ]
  const calls: Record<string, Call | undefined> = {
    "child-feed-default": [
      JOURNALING_STACK.CHILD_FEED_REDIRECTION_SCREEN,
      { selectedChild: child },
    ],
    "child-sleep-default": [JOURNALING_STACK.ADD_SLEEP_SCREEN, { childId }],
    "child-diaper-default": [JOURNALING_STACK.ADD_DIAPER_SCREEN, { childId }],
    "child-growth-weight": toGrowth(DISPLAYED_CHART.WEIGHT),
    "child-growth-height": toGrowth(DISPLAYED_CHART.HEIGHT),
    "child-growth-cranial": toGrowth(DISPLAYED_CHART.CRANIAL),
    "child-diversification-default": [
      JOURNALING_STACK.FOOD_DIVERSIFICATION_TO_INTRODUCE_SCREEN,
      { childId },
    ],
    "child-calendar-symptoms": [JOURNALING_STACK.ADD_CHILD_CARE_ENTRY_SCREEN, { childId }],
    "child-calendar-appointments": [
      JOURNALING_STACK.APPOINTMENT_FORM_SCREEN,
      { targetChildId: childId },
    ],
  }
  return calls[key]
}

/**
 * Checking the type also narrows the section: a fertility section has no `target`, and the other
 * two carry a pregnancy or a child.
 */
const getCall = (section: ShortcutSection, key: string) => {
  if (section.type === "fertility") return FERTILITY[key]
  return section.type === "pregnancy"
    ? getPregnancyCall(key, section.target)
    : getChildCall(key, section.target)
}

/** Opens the form for a new entry of a family member. */
export const openShortcut = (section: ShortcutSection, shortcut: ToolInstance) => {
  // Not awaited, so logging doesn't delay the screen. It happens even if the tool has no entry and
  // nothing opens.
  void logSelectShortcut(shortcut)
  const call = getCall(section, ToolSuggestion.makeKey(shortcut))
  if (call) openTool(...call)
}
