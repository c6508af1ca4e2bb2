/*
 * Decides which tools each family member is offered. The lists are constants, and
 * `getShortcutSections` picks one for each section and attaches the pregnancy or child that the
 * tools are for.
 */
import { getBirthInformation } from "@/domain/dates"
import { type EmptyRecord, isPregnancy, type Kid, type Pregnancy } from "@/domain/user"

import type { ToolInstance } from "../../shared/ToolSuggestion"

/**
 * Gives one tool per subtype, in the order of the arguments. Without subtypes the result is empty,
 * so tools that have none are written out as objects.
 */
const makeShortcuts = (type: ToolInstance["type"], ...subTypes: string[]): ToolInstance[] =>
  subTypes.map(subType => ({ type, subType }))

const SLEEP = { type: "child-sleep" }
const GROWTH = makeShortcuts("child-growth", "weight", "height", "cranial")

/**
 * These arrays are handed out as they are, not copied. Changing one in a section would change it
 * for later calls too.
 */
export const unonboardedFertilityShortcutEvents = makeShortcuts("user-fertility", "onboarding")
export const fertilityShortcutEvents = makeShortcuts("user-fertility", "cycle", "symptoms")
export const pregnancyShortcutEvents: ToolInstance[] = [
  ...makeShortcuts("user-calendar", "symptoms", "appointments"),
  { type: "user-weight" },
  { type: "user-belly-images" },
]
export const childUnderOneShortcutEvents: ToolInstance[] = [
  { type: "child-feed" },
  SLEEP,
  { type: "child-diaper" },
  ...GROWTH,
  ...makeShortcuts("child-calendar", "symptoms", "appointments"),
  { type: "child-diversification" },
]
export const childOverOneShortcutEvents: ToolInstance[] = [SLEEP, ...GROWTH]

/** The tools offered for one family member. */
export type ShortcutSection = { renderId: string; tools: ToolInstance[] } & (
  | { type: "fertility" }
  | { type: "pregnancy"; target: Pregnancy }
  | { type: "child"; target: Kid }
)

interface Family {
  isMale: boolean
  hasCyclePreferences: boolean
  pregnancy: Pregnancy | EmptyRecord
  children: readonly Kid[]
}

export const getShortcutSections = ({
  isMale,
  hasCyclePreferences,
  pregnancy,
  children,
}: Family): ShortcutSection[] => {
  // The order is kept for display: the user's own section first, then the children as given.
  const sections: ShortcutSection[] = []
  // A pregnancy comes before the check of `isMale`, so it is offered to male users too. Without
  // one they get just their children's sections, or an empty list.
  if (isPregnancy(pregnancy))
    sections.push({
      type: "pregnancy",
      renderId: "pregnancy",
      target: pregnancy,
      tools: pregnancyShortcutEvents,
    })
  else if (!isMale)
    sections.push({
      type: "fertility",
      renderId: "fertility",
      tools: hasCyclePreferences ? fertilityShortcutEvents : unonboardedFertilityShortcutEvents,
    })
  // The first birthday is the limit: at 0 full years a child has the long list, at 1 just sleep
  // and growth.
  for (const child of children)
    sections.push({
      type: "child",
      renderId: `child-${child.id}`,
      target: child,
      tools:
        getBirthInformation(child.birthDay).years < 1
          ? childUnderOneShortcutEvents
          : childOverOneShortcutEvents,
    })
  return sections
}
