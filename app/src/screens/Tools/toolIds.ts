/*
 * Holds the ids of the tools and what hangs on them: the union type `ToolId`, the screen that each
 * tool opens and the tab that lists it. `TOOL_SCREENS` doesn't compile unless it names a screen
 * for each id, while `TAB_TOOLS` still compiles with a tool left out, so a new tool has to be
 * added there by hand.
 */
import { JOURNALING_STACK } from "@/navigation/routes"

/** Stored with dismissed widgets and sent with events: the texts never change. */
export const ToolChild = {
  Feed: "child-feed",
  Sleep: "child-sleep",
  Diaper: "child-diaper",
  Growth: "child-growth",
  Diversification: "child-diversification",
  Calendar: "child-calendar",
} as const

/**
 * Both this table and `ToolChild` have a `Calendar`; their ids and screens differ.
 */
export const ToolUser = {
  Calendar: "user-calendar",
  Fertility: "user-fertility",
  BellyImages: "user-belly-images",
  Contraction: "user-contraction",
  Weight: "user-weight",
} as const

export const ToolMisc = { TodoList: "misc-todo-list" } as const

/**
 * Gives a union of the literal texts because the tables are `as const`; otherwise it would be
 * plain `string`.
 */
type ValueOf<Table> = Table[keyof Table]
export type ToolId = ValueOf<typeof ToolChild> | ValueOf<typeof ToolUser> | ValueOf<typeof ToolMisc>

/** Where each tool begins. */
export const TOOL_SCREENS: Record<ToolId, string> = {
  "child-feed": JOURNALING_STACK.CHILD_FEED_SCREEN,
  "child-sleep": JOURNALING_STACK.SLEEP_SCREEN,
  "child-diaper": JOURNALING_STACK.DIAPER_SCREEN,
  "child-growth": JOURNALING_STACK.KID_GROWTH_SCREEN,
  "child-diversification": JOURNALING_STACK.FOOD_DIVERSIFICATION_HOME_SCREEN,
  "child-calendar": JOURNALING_STACK.CHILD_CALENDAR,
  "user-calendar": JOURNALING_STACK.PREGNANCY_CALENDAR,
  "user-fertility": JOURNALING_STACK.FERTILITY_SCREEN,
  "user-belly-images": JOURNALING_STACK.BELLY_SCREEN,
  "user-contraction": JOURNALING_STACK.CONTRACTION_SCREEN,
  "user-weight": JOURNALING_STACK.MY_WEIGHT_SCREEN,
  "misc-todo-list": JOURNALING_STACK.TODO_SCREEN,
}

export type ToolTab = "health" | "children" | "daily"

/** Which tools a tab holds, in their order. */
export const TAB_TOOLS: Record<ToolTab, readonly ToolId[]> = {
  health: [
    ToolUser.Calendar,
    ToolUser.Fertility,
    ToolUser.BellyImages,
    ToolUser.Contraction,
    ToolUser.Weight,
  ],
  children: [
    ToolChild.Feed,
    ToolChild.Sleep,
    ToolChild.Diaper,
    ToolChild.Diversification,
    ToolChild.Growth,
    ToolChild.Calendar,
  ],
  daily: [ToolMisc.TodoList],
}

/**
 * Goes by the tab, so moving a tool to another tab changes the answer.
 */
export const isChildTool = (id: ToolId) => TAB_TOOLS.children.includes(id)
